import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { CardPicture } from '@/components/views/modules/cards/parts/CardPicture';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { type CollectionLearningItem, ContentCollection } from '@/models/collection/ContentCollection';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CollectionFacts, type Fact } from './CollectionFacts';
import { CollectionProgressTag } from './CollectionProgressTag';
import { getLockedStatus, getModuleDuration, isAvailable, partnerLogoOf } from './learningItemRules';

interface Props {
  learningItem: CollectionLearningItem;
  onPress: (item: CollectionLearningItem) => void;
}

export const CollectionLearningItemCard = memo(function CollectionLearningItemCard({
  learningItem: item,
  onPress,
}: Props) {
  const { common, contentCollection } = texts();
  const isDateLocked = getLockedStatus(item);
  const isClosed = isDateLocked || !isAvailable(item);
  const logo = partnerLogoOf(item);

  return (
    <AppTouchable
      testID={`collection-item-${item.id}`}
      disabled={isClosed}
      style={styles.card}
      onPress={() => onPress(item)}
    >
      <View style={styles.picture}>
        <CardPicture address={item.imageUrl ?? undefined} style={StyleSheet.absoluteFill} />
        {isClosed && item.completionStatus !== ContentCollection.Status.COMPLETED && (
          <View style={styles.veil}>
            <Glyph name={AppImages.lockSVG} size={36} color={Theme.RED} />
            <AppText type={TextType.XSBOLD} numberOfLines={2} style={styles.reason}>
              {isDateLocked
                ? Utils.capitalizeFirstLetter(common.lockedText)
                : contentCollection.restrictedText}
            </AppText>
          </View>
        )}
      </View>
      <View style={styles.details}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={2}>
          {item.name}
        </AppText>
        <CollectionFacts facts={factsOf(item)} />
        <View style={styles.foot}>
          {!!logo && <Picture source={{ uri: logo }} resizeMode="contain" style={styles.logo} />}
          <View style={styles.tag}>
            {isAvailable(item) && <CollectionProgressTag status={item.completionStatus} />}
          </View>
        </View>
      </View>
    </AppTouchable>
  );
});

function factsOf({ learningHours, entityType, enrolledUsersCount }: CollectionLearningItem): Fact[] {
  const { common, contentCollection } = texts();
  return [
    learningHours
      ? { glyph: AppImages.clock, text: getModuleDuration(learningHours, entityType) }
      : { text: contentCollection.noLimitText },
    { glyph: AppImages.people, text: `${enrolledUsersCount ?? 0} ${common.enrolledText}` },
  ];
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...outlines.card, ...outlines.row, alignItems: 'stretch', marginHorizontal: 16, marginVertical: 6 },
  picture: { width: 100, minHeight: 110, borderRadius: 5, overflow: 'hidden' },
  veil: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 4,
    backgroundColor: addAlphaToColor(Theme.WHITE, 0.8),
  },
  reason: { textAlign: 'center', color: Theme.RED },
  details: { flex: 1, gap: 4 },
  foot: { marginTop: 'auto', flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  logo: { width: 40, height: 35 },
  tag: { flexShrink: 1, marginStart: 'auto' },
});
