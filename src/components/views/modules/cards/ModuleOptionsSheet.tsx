import { useRef } from 'react';
import { View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  name: string;
  /** It is handed the sheet, which stays open until the learner has answered the question. */
  onUnEnroll: (sheet: ModalHandle | null) => void;
  onClosed: () => void;
}

/** A card's options where there is no action sheet. It opens when it is drawn. */
export function ModuleOptionsSheet({ name, onUnEnroll, onClosed }: Props) {
  const sheet = useRef<ModalHandle>(null);
  const { common, module } = texts();
  return (
    <ModalBox
      ref={sheet}
      isOpen
      position="bottom"
      backdropOpacity={0.8}
      accessibilityLabel={name}
      onClosed={onClosed}
    >
      <AppStatusBar androidBgColor={Theme.NEUTRALCOLOR} />
      <View style={styles.buttons}>
        <AppButton
          type={ButtonTypes.ALERT}
          title={module.unEnroll}
          touchableStyle={CommonStyles.flex}
          onPress={() => onUnEnroll(sheet.current)}
        />
        <AppButton
          type={ButtonTypes.INFO}
          title={common.cancelText}
          touchableStyle={CommonStyles.flex}
          onPress={() => sheet.current?.close()}
        />
      </View>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  buttons: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
  },
});
