import { AnalyticsFigures, AnalyticsValueItem } from '@/components/views/analytics/AnalyticsValueItem';
import { averageText } from '@/components/views/analytics/averageText';
import { texts } from '@/language/texts';
import type { ReporteeRow } from '@/models/people/PeopleAnalyticsApi';
import { AppImages } from '@/theme/AppImages';

interface Props {
  figures: Pick<ReporteeRow, 'skillCount' | 'assesmentCount' | 'moduleCount' | 'averageScore'>;
  /** Of those who share a value only the modules are known. */
  hasOnlyModules?: boolean;
}

/** What somebody is learning, or a whole group. */
export function ReporteeAnalyticsValues({ figures, hasOnlyModules = false }: Props) {
  const { skillCount, assesmentCount, moduleCount, averageScore } = figures;
  const { common, peopleAnalytics } = texts();
  const modules = { icon: AppImages.moduleAnalytics, value: moduleCount ?? 0 };
  if (hasOnlyModules)
    return (
      <AnalyticsFigures>
        <AnalyticsValueItem {...modules} label={peopleAnalytics.moduleTitle} />
      </AnalyticsFigures>
    );

  return (
    <AnalyticsFigures>
      <AnalyticsValueItem
        icon={AppImages.skills}
        value={skillCount ?? 0}
        label={(skillCount ?? 0) > 1 ? common.conditionalSkills : common.conditionalSkill}
      />
      <AnalyticsValueItem
        icon={AppImages.assessments}
        value={assesmentCount || '-'}
        label={peopleAnalytics.enrolledAssessments}
      />
      <AnalyticsValueItem {...modules} label={peopleAnalytics.enrolledModules} />
      <AnalyticsValueItem
        icon={AppImages.averageScore}
        value={averageText(averageScore)}
        label={peopleAnalytics.averageScore}
      />
    </AnalyticsFigures>
  );
}
