import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface PanelButton {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

export interface PanelButtonsProps {
  cancel: PanelButton;
  confirm?: PanelButton;
}

/** The foot of an upload panel: an outlined way out and a filled way on, at the end of the line. */
export function PanelButtons({ cancel, confirm }: PanelButtonsProps) {
  const shared = { buttonNeutral: true, textType: TextType.SEMIBOLD };
  return (
    <View style={styles.row}>
      <AppButton
        {...shared}
        {...cancel}
        containerStyle={[styles.button, !cancel.disabled && styles.outlined]}
        textStyle={!cancel.disabled && styles.outlinedText}
      />
      {confirm && <AppButton {...shared} {...confirm} containerStyle={styles.button} />}
    </View>
  );
}

const { TRANSPARENT, WHITE } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
  button: { minWidth: 110, maxWidth: '100%' },
  outlined: { backgroundColor: TRANSPARENT, borderWidth: 1, borderColor: brandOn(WHITE) },
  outlinedText: { color: brandOn(WHITE) },
});
