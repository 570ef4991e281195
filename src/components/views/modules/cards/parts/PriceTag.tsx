import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Module } from '@/models/module/Module';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { chip } from './CardTags';

/** What the module costs, where the organisation has a learning wallet. */
export function PriceTag({ module, style }: { module: Module; style?: StyleProp<ViewStyle> }) {
  const wallet = ApplicationConfiguration.getLearningWalletConfig;
  if (!wallet) return null;
  const currencyImage = wallet.currencyConfiguration?.currencyImage;
  return (
    <View style={[styles.tag, style]}>
      {!!currencyImage && (
        <Picture source={{ uri: currencyImage }} resizeMode="contain" style={styles.currency} />
      )}
      <AppText type={TextType.SBOLD}>{module.getModulePriceText()}</AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  tag: {
    ...CommonStyles.shadowView,
    ...chip,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 50,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  currency: { width: 12, height: 12 },
});
