import { type DateInput, moment } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import type { PendingEvaluation } from '@/models/evaluation/getStandaloneSurvey';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { PosterImages } from '@/models/module/moduleMedia';
import type { Skill } from '@/models/skill/Skill';

export interface StandInItem {
  id: number | string;
  title: string;
  picture?: string;
  detail?: string;
  isUrgent?: boolean;
  /** In per cent. */
  progress?: number;
  onPress: () => void;
}

const POSTERS: Record<number, string> = {
  [ModuleTypes.LIVE]: PosterImages.LIVE_MODULE,
  [ModuleTypes.MOOC]: PosterImages.MOOC_MODULE,
  [ModuleTypes.CLASSROOM]: PosterImages.CLASS_ROOM,
};

export const moduleItem = (module: LearnerModule, onPress: () => void): StandInItem => ({
  id: module.moduleId,
  title: module.name,
  picture: module.moduleImageUrl || POSTERS[module.moduleType] || PosterImages.SELF_PACED,
  progress: module.completionPercentage,
  onPress,
  ...dueOf(module),
});

function dueOf({ completionDueDate, completedOn, skillName }: LearnerModule) {
  if (!completionDueDate || completedOn) return { detail: skillName };
  return dueOn(completionDueDate);
}

function dueOn(utcDate: DateInput) {
  const due = DateUtils.convertUTCToCurrentTimeZone(utcDate);
  const date = DateUtils.formatDate(due, 'D MMM YYYY');
  return {
    detail: CurrentLanguage.stringTemplateParser(texts().module.dueDateText, { date }),
    isUrgent: due.isBefore(moment()),
  };
}

export const skillItem = (skill: Skill, onPress: () => void): StandInItem => ({
  id: skill.skillId,
  title: skill.name,
  picture: skill.imageUrl,
  detail: skill.programName,
  progress: skill.completionPercentage,
  onPress,
});

export const surveyItem = (survey: PendingEvaluation, onPress: () => void): StandInItem => ({
  id: `${survey.evaluationId}-${survey.evaluationRunId}`,
  title: survey.evaluationName ?? '',
  picture: PosterImages.SELF_PACED,
  onPress,
  ...(survey.evaluationEndDate && dueOn(survey.evaluationEndDate)),
});
