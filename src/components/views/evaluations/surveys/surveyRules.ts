import type { SortOption } from '@/components/filters/SortOption';
import { SURVEY_SORT_KEYS } from '@/models/codes/sortKeys';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';

/** A run comes once for each person who is judged, or once for its survey. */
export const surveyKey = ({ evaluationId, evaluationRunId }: PendingEvaluation) =>
  `${evaluationId}-${evaluationRunId}`;

/** Where no survey has a due date, nothing can be sorted by it. */
export const pendingSortOptions = (surveys: readonly PendingEvaluation[]): SortOption<string>[] =>
  EvaluationHelper.sortOptions(true).filter(
    ({ key }) => key !== SURVEY_SORT_KEYS.DUE_DATE || surveys.some((survey) => survey.evaluationEndDate),
  );

/** As the list opens: by due date where there is one, else by name. */
export function inFirstOrder<Survey extends PendingEvaluation>(surveys: readonly Survey[]): Survey[] {
  const sorted = [...surveys];
  if (sorted.some((survey) => survey.evaluationEndDate)) EvaluationHelper.sortSurveyByDueDate(sorted);
  else EvaluationHelper.sortSurveys(SURVEY_SORT_KEYS.A_TO_Z, sorted, true);
  return sorted;
}

const LONGEST_NAME = 90;

/** Surveys of one series often differ only in the last words of their names. */
export function shortenedInMiddle(name: string) {
  const { length } = name;
  if (length <= LONGEST_NAME) return name;
  return `${name.slice(0, Math.ceil((length - 3) / 3))}...${name.slice(length - Math.floor((length - 3) / 2))}`;
}
