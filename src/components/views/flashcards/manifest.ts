import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

export const flashcards: Feature = {
  players: {
    [ActivityTypes.FLASHCARD]: () =>
      (require('./FlashcardActivityView') as typeof import('./FlashcardActivityView')).FlashcardActivityView,
  },
};
