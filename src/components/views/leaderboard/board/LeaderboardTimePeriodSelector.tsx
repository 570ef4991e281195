import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { accentOnWhite } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { TIME_PERIOD_GROUP } from './leaderboardFilters';
import { buildTimePeriodOptions, CUSTOM_RANGE, periodLabel, type TimePeriodOption } from './timePeriods';

interface Props {
  dateRange?: TimePeriodOption;
  updateDateRangeInFilter: (option: TimePeriodOption) => void;
  /** Opens the filter sheet on this group, with this option chosen. */
  onTriggerFilter: (group: number, option: number) => void;
}

const HEIGHT = 34;

/** The period that the ranks are of. A range of months is chosen in the filter sheet. */
export function LeaderboardTimePeriodSelector({
  dateRange,
  updateDateRangeInFilter,
  onTriggerFilter,
}: Props) {
  const list = useRef<ModalHandle>(null);
  /** Opened once the list is gone: iOS shows one dialogue at a time. */
  const wantsRange = useRef(false);
  const { filter, leaderBoard } = texts();

  function choose(option: TimePeriodOption) {
    wantsRange.current = option.id === CUSTOM_RANGE;
    list.current?.close();
    if (!wantsRange.current) updateDateRangeInFilter(option);
  }

  function openRange() {
    if (wantsRange.current) onTriggerFilter(TIME_PERIOD_GROUP, CUSTOM_RANGE);
    wantsRange.current = false;
  }

  return (
    <>
      <AppTouchable
        touchableNeutral
        testID="period"
        hitSlop={hitSlopFor(HEIGHT)}
        style={styles.pill}
        onPress={() => list.current?.open()}
      >
        {dateRange && <View style={styles.dot} />}
        <AppText type={TextType.SMEDIUM} numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.label}>
          {dateRange ? periodLabel(dateRange) : filter.selectTimePeriod}
        </AppText>
        <Glyph name={AppImages.downArrowSVG} size={18} color={Theme.TEXTCOLORFIVE} />
      </AppTouchable>
      <DropDownModal
        modalRef={list}
        data={buildTimePeriodOptions(false)}
        displayValueKey="label"
        activeId={dateRange?.id}
        accessibilityLabel={leaderBoard.timePeriod}
        modalStyle={styles.list}
        onItemSelect={choose}
        onClosed={openRange}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  pill: {
    flex: 1,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Theme.GREY5,
    borderRadius: HEIGHT / 2,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: accentOnWhite() },
  label: { flex: 1 },
  list: { maxHeight: '70%' },
});
