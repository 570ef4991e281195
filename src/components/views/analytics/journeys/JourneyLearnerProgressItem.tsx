import { memo } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AnalyticsFigures, AnalyticsValueItem } from '@/components/views/analytics/AnalyticsValueItem';
import { PersonName } from '@/components/views/analytics/PersonName';
import { PercentRing } from '@/components/views/analytics/reportees/PercentRing';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { averageText } from '@/components/views/analytics/averageText';
import { texts } from '@/language/texts';
import type { JourneyLearnerRow } from '@/models/people/PeopleAnalyticsApi';
import { AppImages } from '@/theme/AppImages';

/** One person's progress in a journey. */
export const JourneyLearnerProgressItem = memo(function JourneyLearnerProgressItem({
  learnerItem,
}: {
  learnerItem: JourneyLearnerRow;
}) {
  const { assesmentCount } = learnerItem;
  const { peopleAnalytics, learnerAnalytics } = texts();
  const completion = Math.round(learnerItem.avgCompletionPercentage ?? 0);

  return (
    <View style={[reportStyles.card, styles.card]}>
      <View style={styles.row}>
        <View style={styles.person}>
          <PersonName name={learnerItem.userName} userName={String(learnerItem.userId)} />
          <AnalyticsFigures>
            <AnalyticsValueItem
              icon={AppImages.moduleAnalytics}
              value={learnerItem.moduleCount ?? 0}
              label={peopleAnalytics.moduleTitle}
            />
          </AnalyticsFigures>
        </View>
        <PercentRing percent={completion} label={peopleAnalytics.completionPercentageLabel} />
      </View>
      <AnalyticsFigures>
        <AnalyticsValueItem
          icon={AppImages.assessments}
          value={assesmentCount ?? 0}
          label={assesmentCount === 1 ? learnerAnalytics.assessment : peopleAnalytics.assessments}
        />
        <AnalyticsValueItem
          icon={AppImages.averageScore}
          value={averageText(learnerItem.averageScore)}
          label={peopleAnalytics.averageScore}
        />
      </AnalyticsFigures>
    </View>
  );
});

const styles = AppStyleSheet.create({
  card: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  person: { flex: 1, gap: 12 },
});
