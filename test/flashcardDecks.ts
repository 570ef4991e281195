import type { FlashcardPageJson } from '@/components/views/flashcards/FlashcardPage';
import type { ItemContent } from '@/components/views/flashcards/FlashcardPageItem';
import type { FlashcardQuestionConfigJson } from '@/components/views/flashcards/FlashcardQuestionConfig';

/** Cards as the server sends them. */

let lastId = 0;

export const textItem = (words: string, content: ItemContent = {}) => ({
  pageItemId: ++lastId,
  itemType: 1,
  itemContent: JSON.stringify({ htmlContent: `<p>${words}</p>`, ...content }),
});

export const mediaItem = (itemType: number, consumableMediaResourceUrl: string) => ({
  pageItemId: ++lastId,
  itemType,
  itemContent: '{}',
  consumableMediaResourceUrl,
});

export const card = (...pageItems: NonNullable<FlashcardPageJson['pageItems']>): FlashcardPageJson => ({
  pageItems,
});

const quizCard = (
  questionConfig: FlashcardQuestionConfigJson,
  page: FlashcardPageJson,
): FlashcardPageJson => ({
  ...page,
  pageMetaData: {
    isQuizTemplate: true,
    questionId: 70,
    questionConfig: { score: 10, negativeScore: -2, ...questionConfig },
  },
});

/** Each option's words are its group. "Paris" is right unless the settings say otherwise. */
export const choiceCard = (config: FlashcardQuestionConfigJson = {}, groups = ['Rome', 'Paris', 'Oslo']) =>
  quizCard(
    { correctOption: 'Paris', ...config },
    card(
      textItem('Which city?', { type: 'question' }),
      ...groups.map((group) => textItem(group, { type: 'option', group })),
    ),
  );

/** "Source a" belongs to "Target a", though the targets stand in another order. */
export const matchCard = (config: FlashcardQuestionConfigJson = {}, targets = ['c', 'a', 'b']) =>
  quizCard(
    { type: 3, ...config },
    card(
      ...['a', 'b', 'c'].map((group) => textItem(`Source ${group}`, { matchEntityType: 'source', group })),
      ...targets.map((group) => textItem(`Target ${group}`, { matchEntityType: 'target', group })),
    ),
  );
