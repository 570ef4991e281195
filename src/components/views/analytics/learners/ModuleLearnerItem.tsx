import { memo } from 'react';
import { View } from 'react-native';

import { ProgressBar } from '@/components/progress/ProgressBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { PersonRow } from '@/components/views/analytics/PersonRow';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { DateUtils } from '@/core/base/DateUtils';
import { twoDecimals } from '@/core/base/twoDecimals';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { failFigure, type ModuleLearner } from './fetchModuleLearners';

/** One person's progress in a module. */
export const ModuleLearnerItem = memo(function ModuleLearnerItem({ learner }: { learner: ModuleLearner }) {
  const { userDisplayName, userName, publishedOn, completedOn, isComplete, completionPercentage } = learner;
  const { enrolledOn, completedOn: completedOnText } = texts().peopleAnalytics;

  return (
    <View style={[reportStyles.card, styles.card]}>
      <PersonRow name={userDisplayName} userName={userName}>
        <ScoreTag learner={learner} />
      </PersonRow>
      <View style={styles.dates}>
        {!!publishedOn && <DateText template={enrolledOn} date={publishedOn} />}
        {!!completedOn && isComplete === true && <DateText template={completedOnText} date={completedOn} />}
      </View>
      <ProgressBar percent={completionPercentage ?? 0} />
    </View>
  );
});

const DateText = ({ template, date }: { template: string; date: string }) => (
  <AppText type={TextType.SNORMAL} style={styles.date}>
    {stringTemplateParser(template, { date: DateUtils.formatDate(date, "Do MMM'YY") })}
  </AppText>
);

/** The average, and how many assessments were passed and failed. */
function ScoreTag({ learner: { averageScore, passCount, assesmentResult } }: { learner: ModuleLearner }) {
  if (typeof averageScore !== 'number') return null;
  const score = stringTemplateParser(texts().peopleAnalytics.averageScoreLearner, {
    score: twoDecimals(averageScore),
  });
  return (
    <View style={styles.tag}>
      <AppText type={TextType.SSEMIBOLD}>
        {score}
        <AppText type={TextType.SSEMIBOLD} style={styles.passed}>
          {passCount ?? 0}
        </AppText>
        {' / '}
        <AppText type={TextType.SSEMIBOLD} style={styles.failed}>
          {failFigure(assesmentResult)}
        </AppText>
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { minHeight: 102, gap: 8 },
  dates: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  date: { color: Theme.NEUTRALCOLOR },
  tag: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.1),
  },
  passed: { color: Theme.SUCCESS },
  failed: { color: Theme.ALERT },
});
