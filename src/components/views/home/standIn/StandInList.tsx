import { type Ref } from 'react';
import { FlatList, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { StandInItem } from './standInItems';

interface Props {
  items: StandInItem[];
  /** Cards side by side, in the outline of a widget's skeleton; otherwise rows. */
  horizontal?: boolean;
  onRefresh?: () => unknown;
  /** Of the cards. */
  ref?: Ref<FlatList<StandInItem>>;
}

/** The plain list that home shows where no feature of the build brings its own. */
export function StandInList({ items, horizontal, onRefresh, ref }: Props) {
  if (!horizontal) {
    return (
      <PagedList
        data={items}
        keyOf={({ id }) => id}
        renderItem={(item) => <StandInRow item={item} />}
        onRefresh={onRefresh}
        contentContainerStyle={styles.rows}
      />
    );
  }
  return (
    <FlatList
      ref={ref}
      horizontal
      data={items}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <StandInCard item={item} />}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={outlines.list}
    />
  );
}

function StandInCard({ item }: { item: StandInItem }) {
  return (
    <AppTouchable
      touchableNeutral
      style={[outlines.card, outlines.place, styles.card]}
      onPress={item.onPress}
    >
      <ThumbnailImage source={item.picture} backgroundColor={Theme.PALEGREY} style={outlines.picture} />
      <View style={styles.cardWords}>
        <Words item={item} />
      </View>
    </AppTouchable>
  );
}

function StandInRow({ item }: { item: StandInItem }) {
  return (
    <AppTouchable
      touchableNeutral
      style={[outlines.card, outlines.place, outlines.row]}
      onPress={item.onPress}
    >
      <ThumbnailImage source={item.picture} backgroundColor={Theme.PALEGREY} style={outlines.thumbnail} />
      <View style={[CommonStyles.flex, styles.rowWords]}>
        <Words item={item} />
      </View>
      <Glyph name={AppImages.rightArrowSVG} size={16} directionSense />
    </AppTouchable>
  );
}

function Words({ item: { title, detail, isUrgent } }: { item: StandInItem }) {
  return (
    <>
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)}>
        {title}
      </AppText>
      {!!detail && (
        <AppText
          type={TextType.SNORMAL}
          numberOfLines={linesInLargeFont(1)}
          style={isUrgent ? CommonStyles.alertColor : styles.detail}
        >
          {detail}
        </AppText>
      )}
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  rows: { ...outlines.list, paddingTop: 10 },
  card: { ...outlines.sideways, flexGrow: 1, minHeight: outlines.tall.height },
  cardWords: { flexGrow: 1, justifyContent: 'space-between', gap: 4, padding: 12 },
  rowWords: { gap: 4 },
  detail: { color: Theme.NEUTRALCOLOR },
});
