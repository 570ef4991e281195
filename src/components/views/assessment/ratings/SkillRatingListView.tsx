import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import { SkillService } from '@/components/views/skills/SkillService';
import { RequestError } from '@/core/http/requestJson';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { ManagerAssessment } from './ManagerAssessment';
import { RatingPlaceholder } from './RatingPlaceholder';
import { ReporteeSkillAssessments } from './ReporteeSkillAssessments';
import { SelfAssessment } from './SelfAssessment';

/** An assessment to fill in: a learner rates their own skills, or a manager those of a reportee. */
export function SkillRatingListView({ navigation, route }: ScreenProps<'SkillRatingListView'>) {
  const {
    allAssessmentSkills,
    isFromNotification,
    isManagerView,
    skillAssessmentGroupId = '',
  } = route.params;
  const { data, ...status } = useFetch(
    async (signal) => {
      const [competencyLevels, entries] = await Promise.all([
        SkillService.getLevelDescription(signal),
        isFromNotification
          ? ReporteeSkillAssessments.getManagerRatingForReportee(skillAssessmentGroupId, signal)
          : (allAssessmentSkills ?? []),
      ]);
      // Without a level there is nothing to choose.
      if (competencyLevels.length === 0) throw new RequestError('unreadable');
      return { competencyLevels, entries };
    },
    { query: skillAssessmentGroupId, isEmpty: ({ entries }) => entries.length === 0 },
  );

  return (
    <DataFetchAndDisplayPattern
      loadingState={status.loadingState}
      failure={status.failure}
      onRetry={status.reload}
      showFetchingMessage={() => <RatingPlaceholder />}
      showEmptyData={() => (
        <EmptyView
          isSVG
          icon={IllustrationNames.noAssessmentRequest}
          text={texts().mySkills.noPendingRequest}
        />
      )}
      showData={() =>
        data &&
        (isManagerView ? (
          <ManagerAssessment {...data} navigation={navigation} groupId={skillAssessmentGroupId} />
        ) : (
          <SelfAssessment {...data} navigation={navigation} />
        ))
      }
    />
  );
}
