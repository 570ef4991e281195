import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { texts } from '@/language/texts';

interface Props {
  /** Says that everything must be completed first. */
  isExplained: boolean;
  disabled: boolean;
  onPress: () => void;
}

export const ProceedFooter = ({ isExplained, disabled, onPress }: Props) => (
  <View style={styles.footer}>
    {isExplained && <AppText style={styles.text}>{texts().coach.acceptance.completeAllCoaching}</AppText>}
    <AppButton buttonNeutral title={texts().common.proceedText} disabled={disabled} onPress={onPress} />
  </View>
);

const styles = AppStyleSheet.create({
  footer: { gap: 12, paddingVertical: 16, paddingHorizontal: 16 },
  text: { textAlign: 'center' },
});
