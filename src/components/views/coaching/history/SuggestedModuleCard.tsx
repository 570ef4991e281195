import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Utils } from '@/core/Utils';
import type { Sent } from '@/models/module/ModuleJson';
import { PosterImages } from '@/models/module/moduleMedia';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

export type SuggestedModule = Sent<{
  moduleId: number;
  moduleImageUrl: string;
  name: string;
  /** Some answers name it so. */
  moduleName: string;
}>;

interface Props {
  module: SuggestedModule;
  isSelected: boolean;
  /** Without it the card only shows the module. */
  onPress?: () => void;
}

export const SuggestedModuleCard = memo(function SuggestedModuleCard({ module, isSelected, onPress }: Props) {
  const { name, moduleName, moduleImageUrl } = module;
  const content = (
    <>
      <Picture source={{ uri: moduleImageUrl || PosterImages.SELF_PACED }} style={styles.picture} />
      <AppText type={TextType.SMEDIUM} numberOfLines={3} maxFontSizeMultiplier={1.3} style={styles.name}>
        {Utils.capitalizeFirstLetter(name ?? moduleName ?? '')}
      </AppText>
    </>
  );
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <AppTouchable highlight role="checkbox" aria-checked={isSelected} style={styles.card} onPress={onPress}>
      {content}
      <View style={styles.badge}>
        {isSelected && <Glyph name={AppImages.tickSVG2} size={16} color={Theme.SUCCESS} />}
      </View>
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    width: 130,
    minHeight: 155,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  picture: { width: 130, height: 90 },
  name: { padding: 6 },
  badge: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: Theme.WHITE,
  },
});
