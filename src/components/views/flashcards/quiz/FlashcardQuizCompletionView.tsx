import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { ModalScrollView } from '@/components/dialogs/ModalScrollView';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { texts } from '@/language/texts';

import { ALERT_TYPES, type AlertType, getAlertTypeInfo } from './alertTypes';

const SHOWN_MS = 3000;
const DRAWING = { width: 300, height: 255 };
/** For the words, the buttons and the window's margins, in the usual font. */
const ROOM_BESIDE_DRAWING = 200;

interface Props {
  /** The window is open while there is one. */
  alertType?: AlertType;
  /** "No" was pressed, and is being saved. */
  isDeclining: boolean;
  onReAttemptQuiz: () => void;
  onRejectReattemptQuiz: () => void;
  onClosed: () => void;
}

/** What came of an answer. It goes by itself, unless it offers another attempt. */
export function FlashcardQuizCompletionView({ alertType, isDeclining, onClosed, ...choices }: Props) {
  const box = useRef<ModalHandle>(null);
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const roomForDrawing = useWindowDimensions().height - ROOM_BESIDE_DRAWING * fontScale();
  const drawingHeight = Math.min(DRAWING.height, Math.max(0, roomForDrawing));
  // It keeps its face while it fades.
  const [shown, setShown] = useState(alertType);
  if (alertType && alertType !== shown) setShown(alertType);

  useEffect(() => {
    if (!alertType) return box.current?.close();
    box.current?.open();
    if (alertType === ALERT_TYPES.REATTEMPT_QUIZ) return;
    const timer = setTimeout(() => box.current?.close(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [alertType]);

  if (!shown) return null;
  const { source, text, color } = getAlertTypeInfo(shown);
  const { yesText, noText } = texts().common;

  function onGone() {
    reset();
    onClosed();
  }

  return (
    <ModalBox
      ref={box}
      swipeToClose={isAtTop}
      accessibilityLabel={text}
      style={[styles.box, drawingHeight === DRAWING.height && styles.fullHeight]}
      onClosed={onGone}
    >
      <ModalScrollView {...scrollProps} style={styles.message} contentContainerStyle={styles.content}>
        <SvgImage source={source} width={DRAWING.width} height={drawingHeight} />
        <AppText type={TextType.MSEMIBOLD} style={[styles.text, { color }]}>
          {text}
        </AppText>
      </ModalScrollView>
      {/* Below what scrolls: in a large font the words alone may fill the window. */}
      {shown === ALERT_TYPES.REATTEMPT_QUIZ && (
        <View style={styles.buttons}>
          <AppButton
            buttonNeutral
            type={ButtonTypes.SUCCESS}
            title={yesText}
            disabled={isDeclining}
            containerStyle={styles.button}
            onPress={choices.onReAttemptQuiz}
          />
          <AppButton
            buttonNeutral
            type={ButtonTypes.ALERT}
            title={noText}
            showSpinner={isDeclining}
            containerStyle={styles.button}
            onPress={choices.onRejectReattemptQuiz}
          />
        </View>
      )}
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: { width: 300, justifyContent: 'center', paddingTop: 8, paddingBottom: 24, borderRadius: 10 },
  fullHeight: { minHeight: 400 },
  message: { flexGrow: 0 },
  content: { alignItems: 'center', gap: 16 },
  text: { textAlign: 'center', paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, paddingTop: 16 },
  button: { minWidth: 100 },
});
