import { memo } from 'react';
import { View } from 'react-native';

import { plainStart } from '@/components/HtmlText/plainStart';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AnalyticsProgressRing } from '@/components/views/analytics/AnalyticsProgressRing';
import { AnalyticsFigures, AnalyticsValueItem } from '@/components/views/analytics/AnalyticsValueItem';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { averageText } from '@/components/views/analytics/averageText';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { JourneyRow } from '@/models/people/PeopleAnalyticsApi';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

const DESCRIPTION_LINES = 2;

interface Props {
  navigation: Navigator;
  journeyItem: JourneyRow;
}

/** A journey that the manager's people follow. It leads to each one's progress. */
export const JourneyAnalyticsItem = memo(function JourneyAnalyticsItem({ navigation, journeyItem }: Props) {
  const { journeyId, journeyName, journeyDescription, assessmentCount } = journeyItem;
  const { peopleAnalytics, learnerAnalytics, module } = texts();
  // Authors write it in the web's editor.
  const description = plainStart(journeyDescription, DESCRIPTION_LINES);

  return (
    <AppTouchable
      highlight
      style={[reportStyles.card, styles.card]}
      onPress={() =>
        navigateTo(navigation, RouteNames.JOURNEY_ANALYTICS_LEARNER_PROGRESS_VIEW, {
          title: journeyName ?? '',
          journeyId,
        })
      }
    >
      <View>
        <AppText type={TextType.MSEMIBOLD} numberOfLines={linesInLargeFont(2)}>
          {journeyName}
        </AppText>
        {!!description && (
          <AppText
            type={TextType.SNORMAL}
            numberOfLines={linesInLargeFont(DESCRIPTION_LINES)}
            style={styles.description}
          >
            {`(${description})`}
          </AppText>
        )}
      </View>
      <AnalyticsFigures>
        <AnalyticsValueItem
          icon={AppImages.profileThumbnailSVG}
          value={journeyItem.userCount ?? 0}
          label={module.usersText}
        />
        <AnalyticsValueItem
          icon={AppImages.modulesSVG}
          value={journeyItem.journeyModuleCount ?? 0}
          label={peopleAnalytics.moduleTitle}
        />
        <AnalyticsValueItem
          icon={AppImages.assessments}
          value={assessmentCount ?? 0}
          label={assessmentCount === 1 ? learnerAnalytics.assessment : peopleAnalytics.assessments}
        />
        <AnalyticsValueItem
          icon={AppImages.averageScore}
          value={averageText(journeyItem.averageScore)}
          label={peopleAnalytics.averageScore}
        />
      </AnalyticsFigures>
      <View style={styles.rings}>
        <AnalyticsProgressRing
          value={Math.round(journeyItem.avgParticipationPercentage ?? 0)}
          label={peopleAnalytics.participationPercentage}
        />
        <AnalyticsProgressRing
          value={Math.round(journeyItem.avgCompletionPercentage ?? 0)}
          label={peopleAnalytics.completionPercentageLabel}
        />
      </View>
    </AppTouchable>
  );
});

const styles = AppStyleSheet.create({
  card: { gap: 12, padding: 16 },
  description: { color: CurrentTheme.Theme.NEUTRALCOLOR },
  rings: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
});
