import { openEvaluation } from '@/components/views/evaluations/openEvaluation';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';

import type { EvaluationGroup } from './evaluationGroups';

interface Place {
  navigation: Navigator;
  groups: EvaluationGroup[];
  /** The page of the one that was due has closed. */
  onClosed: () => void;
}

/** Opens the very thing that is due, or the list where there are several. */
export function openGroup(group: EvaluationGroup, { navigation, groups, onClosed }: Place) {
  const { isAssessment, isOJT, ojtType, count, countData, evaluationType } = group;
  if (isAssessment)
    return navigateTo(navigation, RouteNames.PENDING_ASSESSMENT_FEEDBACKS, {
      title: texts().peopleAnalytics.assessments,
    });
  if (isOJT && ojtType)
    return navigateTo(navigation, RouteNames.OJT_TAB_VIEW, { ojtItem: { isOJT, ojtType, count, countData } });

  switch (evaluationType) {
    case EvaluationTypes.APPROVAL_APPROVER:
      return navigateTo(navigation, RouteNames.APPROVAL_MODULE_LIST);
    case EvaluationTypes.APPROVAL_LEARNER:
      return navigateTo(navigation, RouteNames.APPROVAL_MODULE_LIST, { isLearner: true });
    case EvaluationTypes.FEEDBACK_360_DEGREE:
      if (count === 1) return openEvaluation(navigation, group, onClosed);
      return navigateTo(navigation, RouteNames.FEEDBACK_VIEW, {
        evaluation: group,
        evaluationGroups: groups,
      });
    default:
      if (count === 1) return openEvaluation(navigation, group, onClosed);
      return navigateTo(navigation, RouteNames.STANDALONE_SURVEY_LIST_VIEW, {
        isModuleSurvey: evaluationType === EvaluationTypes.MODULE_FEEDBACK,
      });
  }
}
