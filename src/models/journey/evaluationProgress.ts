import { moment } from '@/core/base/dates';
import { parseObject } from '@/core/base/json';
import { EvaluationCategory, EvaluationTypes } from '@/models/codes/evaluationCodes';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';

import type { JourneyEvaluation } from './JourneyJson';

/** How many are to answer an evaluation, and how many did. A member that is missing counts as 0. */
export interface EvaluationCounts {
  selfCount?: number | null;
  selfCompletedCount?: number | null;
  peerCount?: number | null;
  peerCompletedCount?: number | null;
  reporteeCount?: number | null;
  reporteeCompletedCount?: number | null;
  managerCount?: number | null;
  managerCompletedCount?: number | null;
}

export interface EvaluationCategoryStatus {
  /** "Self", "Peer" … */
  evaluationCategory: string;
  isCompleted: boolean;
}

/** The learner must have answered for themself each time; of the others, one answer of each side is enough. */
export function getEvaluationCompletionStatus(userCompletion: string | null | undefined): number {
  const { COMPLETED, IN_PROGRESS, NOT_STARTED } = JourneyCompletionStatus;
  const counts = parseObject<EvaluationCounts>(userCompletion);
  if (!counts) return NOT_STARTED;
  const [self, ...others] = sidesOf(counts);
  const areDone = [self.done === self.count, ...others.map(({ done }) => done > 0)];
  const asked = [self, ...others].map(({ count }) => count > 0);

  if (asked.every((isAsked, index) => !isAsked || areDone[index])) return COMPLETED;
  if (asked.some((isAsked, index) => isAsked && areDone[index])) return IN_PROGRESS;
  return self.count > 0 ? NOT_STARTED : IN_PROGRESS;
}

/** The learner is to answer too, and hasn't yet: others may have been quicker. */
export function isOwnAnswerDue(userCompletion: string | null | undefined) {
  const { selfCount, selfCompletedCount } = parseObject<EvaluationCounts>(userCompletion) ?? {};
  return !!selfCount && !selfCompletedCount;
}

/** The sides that are asked. Against the rule above, each is completed only by everybody's answer. */
export function getEvaluationCategoriesStatus(
  userCompletion: string | null | undefined,
): EvaluationCategoryStatus[] {
  return sidesOf(parseObject<EvaluationCounts>(userCompletion) ?? {})
    .filter(({ count }) => count > 0)
    .map(({ category, count, done }) => ({
      evaluationCategory: EvaluationHelper.getEvaluationCategoryShortText(category) ?? '',
      isCompleted: done === count,
    }));
}

function sidesOf(counts: EvaluationCounts) {
  const side = (category: number, count?: number | null, done?: number | null) => ({
    category,
    count: count ?? 0,
    done: done ?? 0,
  });
  const { SELF, PEER, REPORTEE, MANAGER } = EvaluationCategory;
  return [
    side(SELF, counts.selfCount, counts.selfCompletedCount),
    side(PEER, counts.peerCount, counts.peerCompletedCount),
    side(REPORTEE, counts.reporteeCount, counts.reporteeCompletedCount),
    side(MANAGER, counts.managerCount, counts.managerCompletedCount),
  ] as const;
}

/** A survey stands alone; the other evaluations are answered by several people. */
export const isSurvey = ({ evaluationType }: JourneyEvaluation) =>
  evaluationType === EvaluationTypes.GENERAL_FEEDBACK;

/** It can't be answered any more, and hasn't been. */
export const isSurveyExpired = (item: JourneyEvaluation) =>
  isSurvey(item) &&
  getEvaluationCompletionStatus(item.userCompletion) !== JourneyCompletionStatus.COMPLETED &&
  !!item.evaluationDueDate &&
  moment().diff(item.evaluationDueDate, 'minutes') >= 1;
