import { AppConfig } from '@/core/AppConfig';
import { requestJson, requestText } from '@/core/http/requestJson';

import { type FlashcardActivityJson, readFlashcardActivity } from './FlashcardActivity';
import type { FlashcardQuestionResponse } from './FlashcardQuestionResponse';

interface InModule {
  isHostedModule: boolean;
  moduleId?: number;
}

const urlOf = (path: string, { isHostedModule, moduleId = 0 }: InModule) =>
  AppConfig.getApiUrl(`api/flashcards/${path}?isHostedModule=${isHostedModule}&moduleId=${moduleId}`);

export const FlashcardService = {
  /** Rejects when there is no card to show. */
  async fetchFlashActivity(activityId: number, inModule: InModule, signal?: AbortSignal) {
    const url = urlOf(`getFlashCardActivity/${activityId}/false`, inModule);
    const answer = await requestJson<FlashcardActivityJson | undefined>(url, { signal });
    const deck = answer && readFlashcardActivity(answer);
    if (!deck?.flashcardPages.length) throw new Error('The deck has no cards.');
    return deck;
  },

  /** An empty answer is the server's way to refuse. */
  async saveFlashcardQuestionResponse(
    questionId: number,
    body: FlashcardQuestionResponse,
    inModule: InModule,
  ) {
    const url = urlOf(`saveQuestionResponse/${questionId}`, inModule);
    const answer = await requestText(url, { method: 'POST', body });
    if (!answer) throw new Error('The response was not saved.');
  },
};
