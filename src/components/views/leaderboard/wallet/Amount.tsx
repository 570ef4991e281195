import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, type TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';

interface Props {
  /** As it arrives. */
  value: number | string;
  type: TextType;
  color: string;
  /** Of the coin. */
  size?: number;
}

/** So much of the organisation's own currency. */
export function Amount({ value, type, color, size = 16 }: Props) {
  const image = AppConfig.getAppUser()?.getLearningWalletConfig.currencyConfiguration?.currencyImage;
  return (
    <View style={styles.amount}>
      {!!image && (
        <Picture source={{ uri: image }} resizeMode="contain" style={{ width: size, height: size }} />
      )}
      <AppText type={type} numberOfLines={1} style={{ color }}>
        {value}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
