import { View } from 'react-native';

import { AppButton, type AppButtonProps } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

type Choice = Pick<AppButtonProps, 'title' | 'disabled' | 'showSpinner' | 'onPress' | 'aria-label'>;

/** Two ways on, the likelier one filled and under the thumb. */
export const DecisionButtons = ({ secondary, primary }: { secondary: Choice; primary: Choice }) => (
  <View style={styles.row}>
    <AppButton
      {...secondary}
      buttonNeutral
      textType={TextType.SEMIBOLD}
      containerStyle={[styles.button, styles.outlined]}
      textStyle={styles.outlinedText}
    />
    <AppButton {...primary} buttonNeutral textType={TextType.SEMIBOLD} containerStyle={styles.button} />
  </View>
);

const { Theme } = CurrentTheme;
const BRAND = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12, marginTop: 8 },
  button: { minHeight: 40, minWidth: 100 },
  outlined: { borderWidth: 1, borderColor: BRAND, backgroundColor: Theme.WHITE, boxShadow: 'none' },
  outlinedText: { color: BRAND },
});
