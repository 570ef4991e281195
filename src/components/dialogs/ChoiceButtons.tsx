import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { TextType } from '@/components/text/AppText';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Choice {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** In place of the title, while it is carried out. */
  showSpinner?: boolean;
}

interface Props {
  negative: Choice;
  /** A third way, outlined, between the two. */
  neutral?: Choice;
  positive: Choice;
  textType: TextType;
}

/** The foot of a confirmation: an outlined "no", then a filled "yes". Long titles get a line each. */
export function ChoiceButtons({ negative, neutral, positive, textType }: Props) {
  const shared = { buttonNeutral: true, textType, numberOfLines: 2 };
  const outlined = { containerStyle: [styles.button, styles.outlined], textStyle: styles.outlinedText };
  return (
    <View style={styles.row}>
      <AppButton {...shared} {...negative} {...outlined} />
      {neutral && <AppButton {...shared} {...neutral} {...outlined} />}
      <AppButton {...shared} {...positive} containerStyle={styles.button} />
    </View>
  );
}

const { TRANSPARENT, WHITE } = CurrentTheme.Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  button: { flexGrow: 1, minWidth: '46%', maxWidth: '100%', minHeight: 36 },
  outlined: { backgroundColor: TRANSPARENT, borderWidth: 1, borderColor: brandOn(WHITE) },
  outlinedText: { color: brandOn(WHITE) },
});
