import { memo } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import type { FieldValueRow } from '@/models/people/PeopleAnalyticsApi';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { PercentRing } from './PercentRing';
import { ReporteeAnalyticsValues } from './ReporteeAnalyticsValues';

interface Props {
  row: FieldValueRow;
  onPress: (row: FieldValueRow) => void;
}

/** All who share a value of a field, such as a region. */
export const UdfAnalyticsCard = memo(function UdfAnalyticsCard({ row, onPress }: Props) {
  const { fieldValue, userCount, participationPercentage, completionPercentage } = row;
  return (
    <AppTouchable highlight style={[reportStyles.card, styles.card]} onPress={() => onPress(row)}>
      <View style={styles.top}>
        <View style={styles.group}>
          <AppText type={TextType.LSEMIBOLD} numberOfLines={linesInLargeFont(2)}>
            {fieldValue}
          </AppText>
          <AppText
            style={styles.count}
          >{`${userCount ?? 0} ${userCount === 1 ? 'Learner' : 'Learners'}`}</AppText>
        </View>
        <PercentRing percent={Math.round(participationPercentage ?? 0)} label="Participation" />
        <PercentRing percent={Math.round(completionPercentage ?? 0)} label="Completion" />
      </View>
      <ReporteeAnalyticsValues figures={row} />
    </AppTouchable>
  );
});

const styles = AppStyleSheet.create({
  card: { gap: 12, padding: 16 },
  // In a large font the rings move under the name.
  top: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  group: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  count: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
