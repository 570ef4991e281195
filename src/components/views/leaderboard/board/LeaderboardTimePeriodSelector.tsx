import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { PickerField } from '@/components/dialogs/PickerField';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';
import { accentOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { TIME_PERIOD_GROUP } from './leaderboardFilters';
import { buildTimePeriodOptions, CUSTOM_RANGE, periodLabel, type TimePeriodOption } from './timePeriods';

interface Props {
  dateRange?: TimePeriodOption;
  updateDateRangeInFilter: (option: TimePeriodOption) => void;
  /** Opens the filter sheet on this group, with this option chosen. */
  onTriggerFilter: (group: number, option: number) => void;
}

/** The period that the ranks are of. A range of months is chosen in the filter sheet. */
export function LeaderboardTimePeriodSelector({
  dateRange,
  updateDateRangeInFilter,
  onTriggerFilter,
}: Props) {
  /** Opened once the list is gone: iOS shows one dialogue at a time. */
  const wantsRange = useRef(false);
  const { filter, leaderBoard } = texts();

  function choose(option: TimePeriodOption) {
    wantsRange.current = option.id === CUSTOM_RANGE;
    if (!wantsRange.current) updateDateRangeInFilter(option);
  }

  function openRange() {
    if (wantsRange.current) onTriggerFilter(TIME_PERIOD_GROUP, CUSTOM_RANGE);
    wantsRange.current = false;
  }

  return (
    <PickerField
      testID="period"
      shape="pill"
      text={dateRange && periodLabel(dateRange)}
      placeholder={filter.selectTimePeriod}
      data={buildTimePeriodOptions(false)}
      displayValueKey="label"
      activeId={dateRange?.id}
      accessibilityLabel={leaderBoard.timePeriod}
      style={CommonStyles.flex}
      onItemSelect={choose}
      onClosed={openRange}
    >
      {dateRange && <View style={styles.dot} />}
    </PickerField>
  );
}

const styles = StyleSheet.create({
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: accentOn(CurrentTheme.Theme.WHITE) },
});
