import { LearningItemType } from '@/models/codes/journeyCodes';

import type { JourneyEvaluation } from './JourneyJson';
import type { JourneyLearningItem } from './JourneyLearningItem';
import type { JourneyModule } from './JourneyModule';

/** One step on a journey's path. */
export type JourneyItem = JourneyModule | JourneyLearningItem | JourneyEvaluation;

export const isEvaluation = (item: JourneyItem): item is JourneyEvaluation =>
  item.learningItemType === LearningItemType.EVALUATION;
