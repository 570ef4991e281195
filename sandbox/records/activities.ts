import type { ActivityJson } from '@/models/activity/Activity';

import type { CardResponse } from '../decks/Card';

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
  /** Newer than the app. */
  VIRTUAL_TOUR: 14,
} as const;

/** In the server's field names, but for those from `contentLanguage` on. */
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
  /** The same test is also taken before the class. Old modules have such, mapped without any metadata. */
  isTakenTwice?: boolean;
  metaInformation?: string;
  documentFileExtension?: string;
  contentLanguage: string;
  /** What a download gives in place of a PDF of its pages: a name in sandbox/files. */
  file?: string;
  /** How an interactive activity reports; "scorm" unless named. */
  content?: 'scorm' | 'slides' | 'records' | 'xapi';
  /** Interactive content that ignores the request to finish. */
  neverCloses?: boolean;
  /** How many of a deck's written cards are left out at its start. */
  skippedCards?: number;
}

/** One learner's use of one activity. Its id is handed out with the activity's details. */
export interface Usage {
  analyticsId: number;
  userId: number;
  activityId: number;
  isCompleted: boolean;
  /** Missing while the activity has only been downloaded. */
  lastAccessedDate?: string;
  completionDate?: string;
  isGraded?: boolean;
  /** What the last save of each visit reported, oldest first. */
  visits?: string[];
  /** The last of `visits` is still going on, so the next save replaces it. */
  isVisitSaved?: boolean;
  /** A video's questions that have been answered rightly. */
  answeredQuestionIds?: number[];
  /** A deck's, by question id. */
  cardResponses?: Record<number, CardResponse>;
}

export const activityAnswer = (
  {
    moduleId,
    contentLanguage,
    isTakenTwice,
    file,
    content,
    neverCloses,
    skippedCards,
    ...activity
  }: Activity,
  usage?: Usage,
) =>
  ({
    ...activity,
    mappingMetadata: isTakenTwice
      ? null
      : JSON.stringify({ groupId: activity.activityOrder, contentLanguage }),
    isValid: true,
    isCompleted: usage?.isCompleted ?? false,
    isInProgress: !!usage?.lastAccessedDate && !usage.isCompleted,
    isGraded: usage?.isGraded ?? false,
    lastAccessedDate: usage?.lastAccessedDate,
    completionDate: usage?.completionDate,
  }) satisfies ActivityJson;

/** The percentage done of a module's mandatory activities, or of all where none is. Any language counts. */
export function progressThrough(activities: Activity[], completedIds: number[]) {
  const mandatory = activities.filter(({ isMandatory }) => isMandatory);
  const counted = mandatory.length ? mandatory : activities;
  const done = counted.filter(({ activityId }) => completedIds.includes(activityId));
  const steps = (versions: Activity[]) => new Set(versions.map(({ activityOrder }) => activityOrder)).size;
  return counted.length && Math.round((100 * steps(done)) / steps(counted));
}
