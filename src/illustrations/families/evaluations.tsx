/*
 * Merges six maps of drawings into one family; if two maps held the same key, the one spread later
 * would win.
 */
import type { Family } from '@/illustrations/Drawing';

import { cardPictures } from './evaluations/cardPictures';
import { coachingMarks } from './evaluations/coachingMarks';
import { fittedSymbols } from './evaluations/fittedSymbols';
import { fixedSymbols } from './evaluations/fixedSymbols';
import { ratingMarks } from './evaluations/ratingMarks';
import { selectionBoxes } from './evaluations/selectionBoxes';

export const evaluations = {
  ...cardPictures,
  ...coachingMarks,
  ...ratingMarks,
  ...selectionBoxes,
  ...fixedSymbols,
  ...fittedSymbols,
} satisfies Family;
