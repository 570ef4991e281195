import { type DateInput, moment } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';
import { PosterImages } from '@/models/module/moduleMedia';

export interface StandInItem {
  id: number | string;
  title: string;
  picture?: string;
  detail?: string;
  isUrgent?: boolean;
  onPress: () => void;
}

function dueOn(utcDate: DateInput) {
  const due = DateUtils.convertUTCToCurrentTimeZone(utcDate);
  const date = DateUtils.formatDate(due, 'D MMM YYYY');
  return {
    detail: CurrentLanguage.stringTemplateParser(texts().module.dueDateText, { date }),
    isUrgent: due.isBefore(moment()),
  };
}

export const surveyItem = (survey: PendingEvaluation, onPress: () => void): StandInItem => ({
  id: `${survey.evaluationId}-${survey.evaluationRunId}`,
  title: survey.evaluationName ?? '',
  picture: PosterImages.SELF_PACED,
  onPress,
  ...(survey.evaluationEndDate && dueOn(survey.evaluationEndDate)),
});
