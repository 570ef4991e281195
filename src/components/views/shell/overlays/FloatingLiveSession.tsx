import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { AppLoader } from '@/components/motion/AppLoader';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { DOUBLE_TAP_MS } from '@/components/touch/useOneTap';
import type { CaptionLine } from '@/components/views/shell/shellPieces';
import { isObject, objectsIn } from '@/core/base/json';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import { Piece } from '@/navigation/Piece';
import { useBack } from '@/platform/back/useBack';
import { inert } from '@/platform/focus/inert';

import { useCoverScreens } from './coveredScreens';
import { FloatingContainer } from './FloatingContainer';
import { useFloatingSession } from './useFloatingSession';

/** A live session over the whole app, which shrinks to its controls and captions while the learner does something else. */
export function FloatingLiveSession() {
  const session = useFloatingSession();
  const { joined, displayPondrelView, isWebCaptionsOn, isCaptionsOn } = session;
  useCoverScreens(session.isJoining || (!!joined && displayPondrelView));

  return (
    <>
      {joined && (
        <>
          <SessionCaptions
            key={`captions ${joined.providerSessionId}`}
            isShown={!displayPondrelView && isWebCaptionsOn && isCaptionsOn}
          />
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
          {/* The page stays through everything, but another session gets a page of its own. */}
          <SessionLayer key={joined.providerSessionId} isShown={displayPondrelView}>
            <Piece
              of="LiveSessionWebView"
              isFromILT
              isShown={displayPondrelView}
              pondrelToken={joined.pondrelToken}
              userUdfFields={joined.userUdfFields}
              navigation={joined.navigation}
            />
          </SessionLayer>
        </>
      )}
      {session.isJoining && <JoiningCover onCancel={session.cancelJoin} />}
    </>
  );
}

/** Captions change several times a second: nothing else is drawn anew for them. */
function SessionCaptions({ isShown }: { isShown: boolean }) {
  const [translatedMessages, setTranslatedMessages] = useState<CaptionLine[]>([]);
  useBusEvent('liveClass:setSpeechTranslation', ({ message }) =>
    setTranslatedMessages(isObject(message) ? objectsIn(message.conversation as CaptionLine[]) : []),
  );
  if (!isShown || translatedMessages.length === 0) return null;
  return <Piece of="LiveCaptionOverlay" translatedMessages={translatedMessages} />;
}

function SessionLayer({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) {
  // The page comes up under the finger: a double tap on its floating control must not press something in it.
  const [isInReach, setIsInReach] = useState(isShown);
  useEffect(() => {
    const timer = setTimeout(() => setIsInReach(isShown), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isShown]);

  return (
    <View style={[StyleSheet.absoluteFill, !isShown && styles.unseen]} {...inert(!isShown || !isInReach)}>
      {children}
    </View>
  );
}

/** The way into the session is being asked for. It looks like the page that follows, while that one loads. */
function JoiningCover({ onCancel }: { onCancel: () => void }) {
  useBack(() => {
    onCancel();
    return true;
  });
  return (
    <SafeAreaView style={[StyleSheet.absoluteFill, CommonStyles.bgColor]}>
      <CloseButton onPress={onCancel} />
      <AppLoader text={texts().liveClass.fetchingView.loadingLiveModule} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  // Not `display: 'none'`: iOS would take the web view away, and the session with it.
  unseen: { opacity: 0 },
});
