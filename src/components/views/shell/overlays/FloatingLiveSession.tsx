import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Piece } from '@/navigation/Piece';
import type { DeclaredPieces } from '@/navigation/slots';
import { inert } from '@/platform/focus/inert';

import { FloatingContainer } from './FloatingContainer';
import { useFloatingSession } from './useFloatingSession';

/** A live session over the whole app, which shrinks to its controls and captions while the learner does something else. */
export function FloatingLiveSession() {
  const session = useFloatingSession();
  const { joined, displayPondrelView, isWebCaptionsOn, isCaptionsOn, translatedMessages } = session;
  if (!joined) return null;

  const showsCaptions =
    !displayPondrelView && isWebCaptionsOn && isCaptionsOn && translatedMessages.length > 0;

  return (
    <>
      {showsCaptions && <Piece of="LiveCaptionOverlay" translatedMessages={translatedMessages} />}
      <FloatingContainer isCovered={displayPondrelView}>
        <Piece
          of="LiveSessionFloatingControls"
          isCaptionsOn={isCaptionsOn}
          shouldDisplayCaptionsIcon={isWebCaptionsOn}
          showMicIcon={session.showMicIcon}
          isMicMuted={session.isMicMuted}
          shouldPondrelAnimate={session.shouldPondrelAnimate}
          captionsIconOnPress={session.switchCaptions}
          pondrelIconOnPress={session.maximize}
          micOnPress={session.switchMic}
        />
      </FloatingContainer>
      <SessionLayer {...joined} isShown={displayPondrelView} />
    </>
  );
}

type LayerProps = Omit<DeclaredPieces['LiveSessionWebView'], 'isFromILT'> & { isShown: boolean };

// Captions change several times a second, and the page has nothing to do with them.
const SessionLayer = memo(function SessionLayer({ isShown, ...joined }: LayerProps) {
  return (
    <View
      style={[StyleSheet.absoluteFill, !isShown && styles.unseen]}
      collapsable={false}
      accessibilityViewIsModal={isShown}
      {...inert(!isShown)}
    >
      <Piece of="LiveSessionWebView" isFromILT {...joined} />
    </View>
  );
});

const styles = StyleSheet.create({
  // Not `display: 'none'`: iOS would take the web view away, and the session with it.
  unseen: { opacity: 0 },
});
