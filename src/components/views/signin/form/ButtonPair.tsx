import { View } from 'react-native';

import { AppButton, type AppButtonProps } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Under a view that stands in the form's place: the way on, and beside it the quieter way back. */
export function ButtonPair({ onward, back }: Record<'onward' | 'back', AppButtonProps>) {
  return (
    <View style={styles.row}>
      <AppButton buttonNeutral textType={TextType.BOLD} touchableStyle={styles.button} {...onward} />
      <AppButton
        buttonNeutral
        textType={TextType.BOLD}
        touchableStyle={styles.button}
        containerStyle={styles.outlined}
        textStyle={styles.backTitle}
        {...back}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;
const ink = visibleAnywhere(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  // Long titles stand one above the other.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 24, marginBottom: 8 },
  button: { flexGrow: 1, minWidth: '45%', maxWidth: '100%', paddingHorizontal: 12 },
  outlined: { backgroundColor: Theme.TRANSPARENT, borderWidth: 1, borderColor: ink },
  backTitle: { color: ink },
});
