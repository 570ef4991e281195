import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

import { FlashcardActivityView } from './FlashcardActivityView';

export const flashcards: Feature = {
  players: {
    [ActivityTypes.FLASHCARD]: () => FlashcardActivityView,
  },
};
