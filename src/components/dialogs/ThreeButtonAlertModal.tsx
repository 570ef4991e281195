import { StyleSheet } from 'react-native';

import { linesInLargeFont } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { alertBoxStyle, AlertCard } from './AlertCard';
import { AppModal } from './AppModal';
import type { ModalRef } from './ModalBox';

interface ThreeButtonAlertModalProps {
  ref: ModalRef;
  title: string;
  message: string;
  /** "Ok" and "Cancel" unless told otherwise; an empty text leaves the button out. */
  positiveText?: string;
  negativeText?: string;
  neutralText?: string;
  onPositive?: () => void;
  onNegative?: () => void;
  onNeutral?: () => void;
}

/** An alert that the app draws on every platform. Each button closes it; nothing else does. */
export function ThreeButtonAlertModal({
  ref,
  title,
  message,
  positiveText = texts().common.okayText,
  negativeText = texts().common.cancelText,
  neutralText = '',
  onPositive,
  onNegative,
  onNeutral,
}: ThreeButtonAlertModalProps) {
  const { BLACK, GREENBLUETWO } = CurrentTheme.Theme;
  const buttons = [
    { text: positiveText, onPress: onPositive },
    { text: negativeText, onPress: onNegative },
    { text: neutralText, onPress: onNeutral },
  ].filter(({ text }) => text.trim());

  return (
    <AppModal ref={ref} style={styles.box} backdropColor={BLACK} accessibilityLabel={title || message}>
      <AlertCard
        title={title}
        message={message}
        messageLines={linesInLargeFont(3)}
        buttons={buttons.length > 0 ? buttons : [{ text: texts().common.okayText }]}
        buttonColor={GREENBLUETWO}
        onChoose={({ onPress }) => {
          ref.current?.close();
          onPress?.();
        }}
      />
    </AppModal>
  );
}

const styles = StyleSheet.create({ box: { ...alertBoxStyle, minHeight: 170 } });
