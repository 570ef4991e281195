import { ScrollView, StyleSheet, View } from 'react-native';

import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { AnimatedButton, AnimatedButtonType } from './AnimatedButton';
import { useQuizOverlay } from './quizOverlays';
import { QuizText } from './QuizText';
import { useQuizTheme } from './useQuizTheme';

export const AlertModalType = { Success: 1, Waring: 2, Error: 3, Confirmation: 4 } as const;
export type AlertModalType = (typeof AlertModalType)[keyof typeof AlertModalType];

const drawings = {
  [AlertModalType.Success]: { source: 'warning', fill: '#5BC589' },
  [AlertModalType.Waring]: { source: 'warning', fill: '#EA8701' },
  [AlertModalType.Error]: { source: 'warning', fill: '#DA3832' },
  [AlertModalType.Confirmation]: { source: 'questionConfirmation', fill: '#EA8701' },
} as const;

interface Props {
  ref?: ModalRef;
  /** In place of the handle. */
  isOpen?: boolean;
  message: string;
  alertType: AlertModalType;
  /** A button without a text is left out. */
  primaryButtonText: string;
  onPrimaryButtonClick: () => void;
  secondaryButtonText?: string;
  onSecondaryButtonClick?: () => void;
  /** The primary button shows a spinner, and its presses do nothing. */
  isBusy?: boolean;
}

/** A question or warning that only its owner closes: not the backdrop, the back key or a press. */
export function QuizAlertModal({
  ref,
  isOpen,
  message,
  alertType,
  primaryButtonText,
  onPrimaryButtonClick,
  secondaryButtonText,
  onSecondaryButtonClick,
  isBusy,
}: Props) {
  const { colors } = useQuizTheme();
  useQuizOverlay(ref);
  const button = { numberOfLines: 2, disableAnimatedTouchable: !PlatformUtils.isiOS() };

  return (
    <ModalBox
      ref={ref}
      isOpen={isOpen}
      backButtonClose={false}
      backdropPressToClose={false}
      backdropColor={colors.backdropColor}
      backdropOpacity={1}
      style={[styles.box, { backgroundColor: colors.background }]}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <IllustrationRenderer {...drawings[alertType]} />
        <QuizText style={styles.message}>{message}</QuizText>
      </ScrollView>
      <View style={styles.buttons}>
        {secondaryButtonText ? (
          <AnimatedButton
            {...button}
            type={AnimatedButtonType.Secondary}
            title={secondaryButtonText}
            containerStyle={[styles.button, styles.outlined, { borderColor: colors.buttonBackground }]}
            onPress={() => onSecondaryButtonClick?.()}
          />
        ) : null}
        {primaryButtonText ? (
          <AnimatedButton
            {...button}
            type={AnimatedButtonType.Primary}
            title={primaryButtonText}
            isLoading={isBusy}
            containerStyle={styles.button}
            onPress={() => !isBusy && onPrimaryButtonClick()}
          />
        ) : null}
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: 420, minHeight: 248, padding: 24, gap: 24, borderRadius: 16 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  message: { textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { flex: 1, maxWidth: 180 },
  outlined: { borderWidth: 1, boxShadow: 'none' },
});
