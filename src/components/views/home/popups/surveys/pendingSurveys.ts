import { amendStoredAnswer } from '@/components/views/signin/engine/storedSession';
import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { Sent } from '@/models/module/ModuleJson';

const SurveyFeedbackContextTypes = {
  LESSON: 1,
  CLASSROOM_MODULE: 2,
  SELFPACED_MODULE: 3,
  PROGRAM: 4,
} as const;

export type PendingSurvey = Sent<{
  contextType: number;
  teacherName: string;
  feedbackName: string;
  launchedDate: string;
  previewUrl: string;
}>;

export const nextPendingSurvey = (): PendingSurvey | undefined => AppConfig.getAppUser()?.pendingSurveys[0];

/** From the user's own list, so that it isn't offered again before the next sign-in. */
export function dropPendingSurvey(survey: PendingSurvey | undefined) {
  const user = AppConfig.getAppUser();
  if (!user) return;
  user.pendingSurveys = user.pendingSurveys.filter((other) => other !== survey);
  amendStoredAnswer({}, { pendingSurveys: user.pendingSurveys }).catch(emptyFn);
}

const { LESSON, CLASSROOM_MODULE, SELFPACED_MODULE, PROGRAM } = SurveyFeedbackContextTypes;

/** Empty for a context that the user's segment doesn't have. */
export function surveyMessage({ contextType, teacherName, feedbackName, launchedDate }: PendingSurvey) {
  const { surveyForTeacher, surveyForFeedbackByTeacher, surveyForFeedback } = texts().module;
  const messages: Record<number, string> = AppConfig.getAppUser()?.isK12Segment()
    ? { [PROGRAM]: surveyForTeacher, [LESSON]: surveyForFeedbackByTeacher }
    : { [CLASSROOM_MODULE]: surveyForFeedback, [SELFPACED_MODULE]: surveyForFeedback };
  return stringTemplateParser(messages[contextType ?? 0], {
    teacherName,
    feedbackName,
    launchedDate: launchedDate && DateUtils.formatDate(launchedDate, 'D MMM YYYY'),
  });
}
