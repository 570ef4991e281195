import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';

import { ALERT_TYPES, type AlertType, getAlertTypeInfo } from './alertTypes';

const SHOWN_MS = 3000;
const DRAWING = { width: 300, height: 255 };
/** For the words, the buttons and the window's margins. */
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
  const drawingHeight = Math.min(DRAWING.height, useWindowDimensions().height - ROOM_BESIDE_DRAWING);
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

  return (
    <ModalBox ref={box} swipeToClose accessibilityLabel={text} style={styles.box} onClosed={onClosed}>
      <View style={[styles.content, drawingHeight === DRAWING.height && styles.fullHeight]}>
        <SvgImage source={source} width={DRAWING.width} height={drawingHeight} />
        <AppText type={TextType.MSEMIBOLD} style={[styles.text, { color }]}>
          {text}
        </AppText>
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
      </View>
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: { width: 300, borderRadius: 10 },
  content: { alignItems: 'center', justifyContent: 'center', gap: 16, paddingTop: 8, paddingBottom: 24 },
  fullHeight: { minHeight: 400 },
  text: { textAlign: 'center', paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { minWidth: 100 },
});
