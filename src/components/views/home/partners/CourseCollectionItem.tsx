import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { collectionsUrl, type CourseCollection } from './collectionService';

interface Props {
  learner: CourseCollection;
  navigation: Navigator;
}

export function CourseCollectionItem({ learner, navigation }: Props) {
  const { name, description, imageUrl, courseCount, artifactCount, moduleTagName } = learner;
  const { terms } = texts();
  const search = { canDelayRender: true, searchText: `tag:${moduleTagName}`, triggerAutomaticSearch: true };

  return (
    <AppTouchable
      disabled={!moduleTagName}
      style={[outlines.card, outlines.place, outlines.collection]}
      onPress={() => navigateTo(navigation, RouteNames.SEARCH_VIEW, search)}
    >
      <ThumbnailImage
        source={imageUrl ? { uri: collectionsUrl(imageUrl) } : undefined}
        thumbnail={AppImages.placeholderImage}
        style={outlines.widePicture}
      />
      <View style={styles.words}>
        <AppText type={TextType.BOLD} numberOfLines={3}>
          {name}
        </AppText>
        <AppText type={TextType.SNORMAL} numberOfLines={3} style={styles.quiet}>
          {description}
        </AppText>
      </View>
      <View style={styles.counts}>
        <Count
          glyph={AppImages.modulesSVG}
          count={courseCount ?? 0}
          one={terms.module}
          many={terms.modules}
        />
        {!!artifactCount && (
          <Count
            glyph={AppImages.artefactSVG}
            count={artifactCount}
            one={terms.artefact}
            many={terms.artefacts}
          />
        )}
      </View>
    </AppTouchable>
  );
}

function Count({ glyph, count, one, many }: { glyph: GlyphName; count: number; one: string; many: string }) {
  return (
    <View style={styles.count}>
      <Glyph name={glyph} size={16} />
      <AppText type={TextType.XSSEMIBOLD} numberOfLines={2} style={styles.countText}>
        {`${count} ${count > 1 ? many : one}`}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  words: { flexGrow: 1, gap: 4, padding: 12 },
  quiet: { color: Theme.NEUTRALCOLOR },
  counts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 8,
    rowGap: 4,
    marginHorizontal: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: Theme.PALEGREY,
  },
  count: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  countText: { flexShrink: 1, color: Theme.NEUTRALCOLOR },
});
