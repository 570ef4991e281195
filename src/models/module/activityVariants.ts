import { DateUtils } from '@/core/base/DateUtils';
import { objectsIn } from '@/core/base/json';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { Activity, type ActivityJson } from '@/models/activity/Activity';

/** One language version of an activity. It is a copy: progress is marked on it and on the displayed activity. */
export type ActivityVariant = Activity & { contentLanguage: string };

export interface GroupedActivities {
  activities: Activity[];
  activitiesVariants: ActivityVariant[][];
  uniqueLanguagesForActivities: string[];
}

/** Gathers the language versions of each activity, and displays the one in the app's language, else the first. */
export function onGroupVariantsOfActivities(list?: (ActivityJson | Activity)[] | null): GroupedActivities {
  const all = objectsIn(list).map((entry) => (entry instanceof Activity ? entry : new Activity(entry)));
  const uniqueLanguagesForActivities = [...new Set(all.map(languageOf))];
  if (!all.some(groupIdOf)) return { activities: all, activitiesVariants: [], uniqueLanguagesForActivities };

  // An object orders its keys as the groups are to be shown: whole numbers rising, then the rest as they came.
  const byId: Record<string, [Activity, ...Activity[]]> = Object.create(null);
  for (const activity of all) {
    const id = groupIdOf(activity);
    if (byId[id]) byId[id].push(activity);
    else byId[id] = [activity];
  }
  const groups = Object.values(byId);
  const { languageKey } = CurrentLanguage;

  return {
    activities: groups.map((group) => group.find((each) => languageOf(each) === languageKey) ?? group[0]),
    activitiesVariants: groups.map((group) => group.map(toVariant)),
    uniqueLanguagesForActivities,
  };
}

/** The reverse: the list that would be grouped like this, with the progress that has been marked since. */
export const allVersionsOf = ({ activities, activitiesVariants }: GroupedActivities): Activity[] =>
  activities.flatMap(
    (shown) =>
      activitiesVariants.find((group) => group.some((each) => each.activityId === shown.activityId)) ?? shown,
  );

const groupIdOf = (activity: Activity) => String(activity.mappingMetadata.groupId || '');
const languageOf = (activity: Activity) => activity.mappingMetadata.contentLanguage || '';

const toVariant = (activity: Activity): ActivityVariant =>
  Object.assign(Object.create(Object.getPrototypeOf(activity)), activity, {
    contentLanguage: languageOf(activity),
  });

export function getLastAccessedUserLanguagePreferredActivity(variants: ActivityVariant[]) {
  const opened = variants.filter((variant) => variant.lastAccessedDate);
  return opened.sort((a, b) => lastAccessOf(b) - lastAccessOf(a))[0];
}

// The server's times are UTC without saying so, and are compared with those that the app writes.
const lastAccessOf = (variant: ActivityVariant) =>
  +DateUtils.convertUTCToCurrentTimeZone(variant.lastAccessedDate);

export const getUserLanguagePreferredActivityFromAVariant = (variants: ActivityVariant[]) =>
  variants.find((variant) => variant.contentLanguage === CurrentLanguage.languageKey);

/** The version that the learner opened last, else the one in the app's language. */
export const getPreferredActivityFromAVariant = (variants: ActivityVariant[]) =>
  getLastAccessedUserLanguagePreferredActivity(variants) ??
  getUserLanguagePreferredActivityFromAVariant(variants);
