import { OjtHelper } from '@/components/views/evaluations/ojt/OjtHelper';
import type { OjtCount, OjtRole } from '@/components/views/evaluations/ojt/OjtListEntry';
import { EvaluationCategory, EvaluationTypes } from '@/models/codes/evaluationCodes';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';

/** All that waits for the user, as far as it could be asked for. */
export interface WaitingWork {
  evaluations: PendingEvaluation[];
  hasAssessments?: boolean;
  hasRequestsToApprove?: boolean;
  hasOwnRequests?: boolean;
  ojtCount?: OjtCount;
}

/** One card: the group's first evaluation, and how many there are. */
export interface EvaluationGroup extends PendingEvaluation {
  /** Nothing where the service only says that there are some. */
  count?: number;
  isAssessment?: true;
  isOJT?: true;
  ojtType?: OjtRole;
  countData?: OjtCount;
}

const { FEEDBACK_360_DEGREE, GENERAL_FEEDBACK, MODULE_FEEDBACK, APPROVAL_APPROVER, APPROVAL_LEARNER } =
  EvaluationTypes;

/** In the order of the cards. What belongs to none of these has no card. */
const KINDS: Pick<PendingEvaluation, 'evaluationType' | 'evaluationCategory'>[] = [
  { evaluationType: GENERAL_FEEDBACK },
  { evaluationType: MODULE_FEEDBACK },
  ...Object.values(EvaluationCategory).map((evaluationCategory) => ({
    evaluationType: FEEDBACK_360_DEGREE,
    evaluationCategory,
  })),
];

export function evaluationGroups(work: WaitingWork): EvaluationGroup[] {
  const groups = KINDS.flatMap(({ evaluationType, evaluationCategory }): EvaluationGroup[] => {
    const evaluations = work.evaluations.filter(
      (each) =>
        each.evaluationType === evaluationType &&
        (evaluationCategory === undefined || each.evaluationCategory === evaluationCategory),
    );
    return evaluations[0] ? [{ ...evaluations[0], count: evaluations.length }] : [];
  });
  if (work.hasAssessments) groups.push({ isAssessment: true });
  if (work.hasRequestsToApprove) groups.push({ evaluationType: APPROVAL_APPROVER });
  if (work.hasOwnRequests) groups.push({ evaluationType: APPROVAL_LEARNER });

  const { ojtTake = [] } = (work.ojtCount && OjtHelper.getOjtTakeItem(work.ojtCount)) ?? {};
  const { ojtConduct = [] } = (work.ojtCount && OjtHelper.getOjtConductItem(work.ojtCount)) ?? {};
  return [...groups, ...ojtTake, ...ojtConduct];
}
