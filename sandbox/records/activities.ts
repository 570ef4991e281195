import type { ActivityJson } from '@/models/activity/Activity';

export const ActivityTypes = {
  DOCUMENT: 1,
  ASSIGNMENT: 2,
  QUIZ: 3,
  GROUPWORK: 4,
  DISCUSSION: 5,
  WEBLINK: 6,
  FLIPPED_CLASS: 7,
  VIDEO: 8,
  INTERACTIVE: 9,
  APP: 10,
  YOUTUBE_VIDEO: 11,
  FLASHCARD: 12,
  SERVICE_QUIZ: 13,
} as const;

/** In the server's field names, but for `contentLanguage` and `file`. */
export interface Activity {
  activityId: number;
  moduleId: number;
  activityType: number;
  /** Shared by the language versions of one activity. */
  activityOrder: number;
  name: string;
  /** Pages, questions, cards or seconds, by its kind. */
  volume: number;
  /** In seconds. */
  estimatedDuration: number;
  isMandatory: boolean;
  /** In a classroom module: 1 before the class, 2 its material, 3 after it. */
  mappingType?: number;
  metaInformation?: string;
  documentFileExtension?: string;
  contentLanguage: string;
  /** What a download gives: a name in sandbox/files. */
  file?: string;
}

/** One learner's use of one activity. Its id is handed out with the activity's details. */
export interface Usage {
  analyticsId: number;
  userId: number;
  activityId: number;
  isCompleted: boolean;
}

export const activityAnswer = ({ file, contentLanguage, ...activity }: Activity, usage?: Usage) =>
  ({
    ...activity,
    mappingMetadata: JSON.stringify({ groupId: activity.activityOrder, contentLanguage }),
    isCompleted: usage?.isCompleted ?? false,
    isInProgress: !!usage && !usage.isCompleted,
  }) satisfies ActivityJson;

/** The percentage done of a module's mandatory activities, or of all where none is. Any language counts. */
export function progressThrough(activities: Activity[], completedIds: number[]) {
  const mandatory = activities.filter(({ isMandatory }) => isMandatory);
  const counted = mandatory.length ? mandatory : activities;
  const done = counted.filter(({ activityId }) => completedIds.includes(activityId));
  const steps = (versions: Activity[]) => new Set(versions.map(({ activityOrder }) => activityOrder)).size;
  return counted.length && Math.round((100 * steps(done)) / steps(counted));
}
