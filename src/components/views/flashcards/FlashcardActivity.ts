import { objectsIn } from '@/core/base/json';
import { parseAnalytics } from '@/models/activity/DocumentActivityDetails';
import type { Sent } from '@/models/module/ModuleJson';

import { type FlashcardActivityMetaData, readActivityMetaData } from './FlashcardActivityMetaData';
import {
  type FlashcardPage,
  type FlashcardPageJson,
  isAnswerable,
  isLocked,
  readPage,
} from './FlashcardPage';

/** A deck, as it was when it loaded. */
export interface FlashcardActivity {
  /** Under which this visit's usage is saved. */
  analyticsId: number;
  activityMetaData: FlashcardActivityMetaData;
  flashcardPages: FlashcardPage[];
  /** What was saved of each earlier visit, oldest first. */
  usageAnalytics: unknown[];
  isComplete: boolean;
}

export type FlashcardActivityJson = { analyticsId: number } & Sent<{
  activityMetaData: string;
  flashcardPages: FlashcardPageJson[];
  usageAnalytics: (string | null)[];
  isComplete: boolean;
}>;

/** Throws when a card can't be read. */
export const readFlashcardActivity = (json: FlashcardActivityJson): FlashcardActivity => ({
  analyticsId: json.analyticsId,
  activityMetaData: readActivityMetaData(json.activityMetaData),
  flashcardPages: objectsIn(json.flashcardPages).map(readPage),
  usageAnalytics: parseAnalytics(json.usageAnalytics),
  isComplete: json.isComplete === true,
});

export const hasQuiz = (pages: FlashcardPage[]) => pages.some(isAnswerable);

/** Optional questions may stay open. */
export const isAllQuestionsAnswered = (pages: FlashcardPage[]) => !pages.some(isLocked);

/** "A" for 1. */
export const getOptionsAlphaNumbering = (position: number) => String.fromCharCode(64 + position);
