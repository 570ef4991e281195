import { memo } from 'react';
import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { ContentCollection } from '@/models/collection/ContentCollection';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CollectionFacts, countsOf } from './CollectionFacts';
import { ContentCollectionImage } from './ContentCollectionImage';
import { openCollection } from './openCollection';

interface Props {
  rowData: ContentCollection;
  /** In a row; else it fills its column. */
  horizontal?: boolean;
  navigation: Navigator;
}

const { IN_PROGRESS, COMPLETED } = ContentCollection.Status;

export const ContentCollectionCard = memo(function ContentCollectionCard({
  rowData,
  horizontal,
  navigation,
}: Props) {
  const { common, contentCollection } = texts();
  return (
    <AppTouchable
      testID="touchable-container"
      style={[styles.card, horizontal ? styles.inRow : styles.inGrid]}
      onPress={() => openCollection(navigation, rowData)}
    >
      <ContentCollectionImage collectionDetails={rowData} />
      <AppText type={TextType.SEMIBOLD} numberOfLines={2}>
        {rowData.name}
      </AppText>
      {rowData.status === COMPLETED && <TagView text={common.completedText} ctrStyle={styles.completed} />}
      {rowData.status === IN_PROGRESS && (
        <TagView text={contentCollection.startedText} ctrStyle={styles.started} />
      )}
      <View style={styles.foot}>
        <CollectionFacts facts={countsOf(rowData)} />
      </View>
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...outlines.card, minHeight: outlines.tall.height, padding: 12, gap: 8 },
  inRow: { ...outlines.place, ...outlines.sideways },
  inGrid: { ...outlines.gridPlace, flexGrow: 1 },
  completed: { backgroundColor: Theme.PROGRESS_GREEN },
  started: { backgroundColor: Theme.PROGRESS_BLUE },
  foot: { marginTop: 'auto' },
});
