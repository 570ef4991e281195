import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { CardPicture } from '@/components/views/modules/cards/parts/CardPicture';
import { exploreCardStyles } from '@/components/views/modules/cards/parts/exploreCardStyles';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { LearningItemFacts } from './LearningItemFacts';
import type { LearningItem } from './searchServiceTypes';

export interface LearningContentCardProps {
  rowData: LearningItem;
  navigateToContentDetail?: (item: LearningItem) => void;
  /** In a picker: only the mark in the corner takes presses, and only with `canEdit`. */
  isSelectionEnabled?: boolean;
  /** The picker keeps it, by the item's id: a list uses one card for many items. */
  selected?: boolean;
  /** The mark removes the item. */
  isPreview?: boolean;
  canEdit?: boolean;
  onPressSelectTag?: (item: LearningItem) => void;
}

const COMPLETED = 2;

/** One hit of the search service. It fills its column. */
export const LearningContentCard = memo(function LearningContentCard(props: LearningContentCardProps) {
  const { rowData: item, isSelectionEnabled } = props;
  const isCompleted = item.userStatus === COMPLETED;
  const hasStatus = typeof item.userStatus === 'number' && item.userStatus >= 0;

  return (
    <View style={styles.card}>
      <AppTouchable
        testID={`content-card-${item.id}`}
        disabled={isSelectionEnabled}
        style={styles.face}
        onPress={() => props.navigateToContentDetail?.(item)}
      >
        <View style={exploreCardStyles.pictureArea}>
          <CardPicture address={item.imageUrl} style={StyleSheet.absoluteFill} />
          {isCompleted && <CompletedTag besideMark={isSelectionEnabled} />}
        </View>
        <View style={[exploreCardStyles.details, styles.details]}>
          <AppText testID="content-name" type={TextType.BOLD} numberOfLines={linesInLargeFont(2)}>
            {item.name}
          </AppText>
          <LearningItemFacts item={item} />
        </View>
        {hasStatus && <View testID="in-progress-status" style={[styles.strip, isCompleted && styles.done]} />}
      </AppTouchable>
      {isSelectionEnabled && <SelectionMark {...props} />}
    </View>
  );
});

function CompletedTag({ besideMark }: { besideMark?: boolean }) {
  return (
    <View style={[styles.tagPlace, besideMark && styles.besideMark]}>
      <View testID="progress-tag" style={[styles.tag, styles.done]}>
        <Picture source={AppImages.checks} resizeMode="contain" style={styles.checks} />
        <AppText type={TextType.XSBOLD} numberOfLines={2} style={styles.tagText}>
          {texts().common.completedText.toUpperCase()}
        </AppText>
      </View>
    </View>
  );
}

function SelectionMark({ rowData, isPreview, selected = false, canEdit, ...card }: LearningContentCardProps) {
  const tick = selected ? IllustrationNames.newSearchChecked : IllustrationNames.newSearchUnChecked;
  return (
    <AppTouchable
      borderLessRipple
      aria-label={isPreview ? `${texts().common.removeText} ${rowData.name}` : rowData.name}
      {...(!isPreview && { role: 'checkbox', 'aria-checked': selected })}
      disabled={!canEdit}
      style={styles.mark}
      onPress={() => card.onPressSelectTag?.(rowData)}
    >
      <SvgImage source={isPreview ? IllustrationNames.newSearchRemoveIcon : tick} width={25} height={25} />
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...outlines.card, ...outlines.gridPlace, flexGrow: 1, minHeight: 275 },
  face: { flexGrow: 1, overflow: 'hidden', borderRadius: outlines.card.borderRadius },
  details: { paddingBottom: 14 },
  strip: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 5,
    backgroundColor: Theme.IN_PROGRESS_TEXT,
  },
  done: { backgroundColor: Theme.MODULE_SURVEY_COLOR },
  tagPlace: { position: 'absolute', top: 8, start: 8, end: 8, flexDirection: 'row' },
  besideMark: { top: 12, start: 42 },
  tag: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  checks: { width: 14, height: 14 },
  tagText: { flexShrink: 1, color: Theme.WHITE },
  mark: { position: 'absolute', top: 0, start: 0, padding: 10 },
});
