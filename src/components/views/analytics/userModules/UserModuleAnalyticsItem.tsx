import { memo } from 'react';
import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AnalyticsFigures, AnalyticsValueItem } from '@/components/views/analytics/AnalyticsValueItem';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { AppConfig } from '@/core/AppConfig';
import { DateUtils } from '@/core/base/DateUtils';
import { Utils } from '@/core/Utils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { Module } from '@/models/module/Module';
import type { ModuleAnalytics } from '@/models/people/moduleAnalytics';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { assessmentFigures } from './assessmentFigures';

interface Props {
  item: ModuleAnalytics;
  canIncludeLeaderboardPoints?: boolean;
}

/** What one person has achieved in a module. */
export const UserModuleAnalyticsItem = memo(function UserModuleAnalyticsItem({
  item,
  canIncludeLeaderboardPoints = false,
}: Props) {
  const { peopleAnalytics, learnerAnalytics, filter, module } = texts();
  const { count, result, average } = assessmentFigures(item);
  const typeName = Module.getModuleTypeText(item);
  const level = Math.round(item.completionLevel ?? 0);
  const notApplicable = (label: string) => `${label} : ${peopleAnalytics.notApplicable}`;

  return (
    <View style={[reportStyles.card, styles.card]}>
      <AppText type={TextType.BOLD} numberOfLines={linesInLargeFont(1)}>
        {Utils.capitalizeFirstLetter(item.moduleName ?? '')}
      </AppText>
      <View style={styles.kind}>
        {!!item.skillName && <TagView text={Utils.capitalizeFirstLetter(item.skillName)} />}
        {!!typeName && (
          <AppText type={TextType.SNORMAL} style={styles.quiet}>
            {`(${typeName})`}
          </AppText>
        )}
      </View>

      <AnalyticsFigures>
        <AnalyticsValueItem
          icon={AppImages.assessments}
          value={count}
          label={peopleAnalytics.enrolledAssessmentsShort}
        />
        <AnalyticsValueItem
          icon={AppImages.averageScore}
          value={average === undefined ? undefined : `${average}%`}
          label={
            average === undefined
              ? notApplicable(learnerAnalytics.averageScore)
              : learnerAnalytics.averageScore
          }
        />
        <AnalyticsValueItem
          icon={AppImages.assessmentSVG}
          value={result}
          label={
            result
              ? peopleAnalytics.assessmentsShort
              : notApplicable(`${peopleAnalytics.assessmentsShort}. ${filter.statusText}`)
          }
        />
        {canIncludeLeaderboardPoints && (
          <AnalyticsValueItem
            icon={AppImages.leaderBoardUnfilledSVG}
            value={Math.round(Number(item.leaderBoardPoint ?? 0))}
            label={learnerAnalytics.pointsEarned}
          />
        )}
      </AnalyticsFigures>

      <View style={styles.foot}>
        <AppText type={TextType.SNORMAL} style={styles.date}>
          {item.enrolledOn ? onDate(module.enrolledOnText, item.enrolledOn) : null}
        </AppText>
        <ProgressIndicator
          progress={level}
          size={45}
          thickness={5}
          textSize={TextType.XSBOLD}
          showsTick={false}
          animated={false}
          filledColor={AppConfig.getProgressBarColor(level)}
        />
        <AppText type={TextType.SNORMAL} style={styles.date}>
          {level === 100 && item.completedOn
            ? onDate(module.completedOnText, item.completedOn)
            : learnerAnalytics.completionText}
        </AppText>
      </View>
    </View>
  );
});

const onDate = (template: string, date: string) =>
  stringTemplateParser(template, { date: DateUtils.formatDate(date, 'MMM, Do YYYY') });

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { gap: 12 },
  kind: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  quiet: { color: Theme.NEUTRALCOLOR },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: Theme.GREY5,
  },
  date: { flex: 1, color: Theme.NEUTRALCOLOR },
});
