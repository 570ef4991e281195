import { AppConfig } from '@/core/AppConfig';
import { activityPath } from '@/core/base/activityPaths';
import { requestJson, requestText } from '@/core/http/requestJson';
import { ActivityTypes } from '@/core/tables/activityTypes';

import { type FlashcardActivityJson, readFlashcardActivity } from './FlashcardActivity';
import type { FlashcardQuestionResponse } from './FlashcardQuestionResponse';

interface InModule {
  isHostedModule: boolean;
  moduleId?: number;
}

export const FlashcardService = {
  /** Rejects when there is no card to show. */
  async fetchFlashActivity(activityId: number, inModule: InModule, signal?: AbortSignal) {
    const url = AppConfig.getApiUrl(activityPath(ActivityTypes.FLASHCARD, activityId, inModule));
    const answer = await requestJson<FlashcardActivityJson | undefined>(url, { signal });
    const deck = answer && readFlashcardActivity(answer);
    if (!deck?.flashcardPages.length) throw new Error('The deck has no cards.');
    return deck;
  },

  /** An empty answer is the server's way to refuse. */
  async saveFlashcardQuestionResponse(
    questionId: number,
    body: FlashcardQuestionResponse,
    { isHostedModule, moduleId = 0 }: InModule,
  ) {
    const query = `isHostedModule=${isHostedModule}&moduleId=${moduleId}`;
    const url = AppConfig.getApiUrl(`api/flashcards/saveQuestionResponse/${questionId}?${query}`);
    const answer = await requestText(url, { method: 'POST', body });
    if (!answer) throw new Error('The response was not saved.');
  },
};
