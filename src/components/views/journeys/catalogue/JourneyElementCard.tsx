import { memo } from 'react';
import { View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { Module } from '@/models/module/Module';
import { AppImages } from '@/theme/AppImages';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { JourneyElement } from './orderElements';

interface Props {
  element: JourneyElement;
  /** From 0. */
  index: number;
}

/** A step with its number, and a strip in the colour of its kind. */
export const JourneyElementCard = memo(function JourneyElementCard({ element, index }: Props) {
  const backgroundColor = Module.getModuleBackgroundColorByType(element.moduleType);
  return (
    <View style={styles.row}>
      <AppText type={TextType.SSEMIBOLD} style={styles.number}>
        {index + 1}
      </AppText>
      <View style={styles.card}>
        <View style={[styles.strip, { backgroundColor }]} />
        <ThumbnailImage
          source={element.imageUrl ? { uri: element.imageUrl } : AppImages.placeholderImage}
          thumbnail={AppImages.placeholderImage}
          style={styles.picture}
        />
        <View style={styles.words}>
          <AppText numberOfLines={linesInLargeFont(2)}>{element.name}</AppText>
          {element.skillName && (
            <TagView
              text={element.skillName}
              textType={TextType.XSNORMAL}
              ctrStyle={styles.skill}
              textStyle={styles.skillName}
            />
          )}
        </View>
      </View>
    </View>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  number: { width: 24, paddingTop: 4, textAlign: 'center', color: quietOn(Theme.BACKGROUNDCOLOR) },
  card: {
    ...outlines.card,
    flex: 1,
    minHeight: 90,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingEnd: 12,
    overflow: 'hidden',
  },
  strip: { position: 'absolute', top: 0, bottom: 0, start: 0, width: 5 },
  picture: { width: '30%', aspectRatio: 1.5, marginStart: 13, borderRadius: 4 },
  words: { flex: 1, gap: 8 },
  skill: { backgroundColor: Theme.PALEGREY },
  skillName: { color: Theme.TEXTCOLOR },
});
