import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { Activity } from '@/models/activity/Activity';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { AppImages } from '@/theme/AppImages';

import type { ActivityListProps } from './ActivityListProps';

type Progress = Pick<
  ActivityListProps,
  | 'activityCollection'
  | 'activityIndexToTrigger'
  | 'canLearnerAccessActivity'
  | 'onCheckActivityCompletion'
  | 'onCheckActivityProgress'
>;

/** Why the activity can't be opened now, in words for the learner. */
export function refusalOf({ activityType }: Activity, isUnlocked: boolean) {
  const { activityNotAvailableInOffline, lockActivityAlert } = texts().module;
  if (!AppConfig.getOnlineStatus() && !Activity.canMakeActivityOffline(activityType))
    return activityNotAvailableInOffline;
  return isUnlocked ? undefined : lockActivityAlert;
}

/** Of the unfinished activities that would open: the one to resume, else one that was begun, else the first. */
export function nextActivityIndex(list: Progress) {
  const unfinished = list.activityCollection.flatMap((activity, index) =>
    list.onCheckActivityCompletion(index) || refusalOf(activity, list.canLearnerAccessActivity(index))
      ? []
      : index,
  );
  return (
    unfinished.find((index) => index === list.activityIndexToTrigger) ??
    unfinished.find((index) => list.onCheckActivityProgress(index)) ??
    unfinished[0] ??
    -1
  );
}

/** "5 Activities", "40 mins", "2 languages", each with its glyph. */
export function factsOf(module: LearnerModule, activityCount: number, languageCount: number) {
  const { activityText, activitiesText, estimatedMinutes, availableLanguages } = texts().module;
  const estimated = module.estimatedDurationForAllActivities;
  // The language packs begin these with a "|", which would dangle where the line wraps or reads from the right.
  const fill = (text: string, values: Record<string, number>) =>
    stringTemplateParser(text, values).replace(/^\s*\|/, '');
  return [
    {
      glyph: AppImages.activitySVG,
      text: `${activityCount} ${activityCount === 1 ? activityText : activitiesText}`,
    },
    estimated > 0 && { glyph: AppImages.timeSVG, text: fill(estimatedMinutes, { estimated }) },
    languageCount > 1 && {
      glyph: AppImages.globe,
      text: fill(availableLanguages, { languagesLabel: languageCount }),
    },
  ].filter((fact) => fact !== false);
}

/** Nothing for a module that has no versions. */
export function versionsOf(module: LearnerModule) {
  const current = module.moduleData.versionDetail?.versionNumber;
  const newestFirst = objectsIn(module.moduleData.versionList);
  const [newest] = newestFirst;
  if (!module.isSelfPaced() || current === undefined || !newest) return undefined;
  return { current, oldestFirst: newestFirst.toReversed(), isOlder: current !== newest.versionNumber };
}

export const endRowsOf = (list: ActivityListProps) => ({
  hasSurvey: !!list.canShowSurveyPopup && !list.fromOfflineModule,
  hasCertificate: !!list.canShowCertificate && !list.fromOfflineModule,
});

/** The position of what to do next, where survey and certificate stand behind the last activity. */
export function nextStepOf(list: ActivityListProps) {
  const { hasSurvey, hasCertificate } = endRowsOf(list);
  return hasSurvey || hasCertificate ? list.activityCollection.length : nextActivityIndex(list);
}
