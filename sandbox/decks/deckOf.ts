/*
 * Turns an activity into a numbered deck, and its cards into the objects that describe them to the
 * app. Ids are computed and not stored: a card's id comes from the activity's, and an item's from
 * the card's. The same activity therefore gives the same ids at each call, which judging an answer
 * relies on.
 */
import { sparePartsPage } from '../documents/sparePartsPage';
import type { Activity } from '../records/activities';
import { OWN_ADDRESS } from '../server/ownAddress';
import { QuestionTypes, type Card, type CardResponse, type Question } from './Card';
import { card, heading, list, paragraph, text } from './cardBuilders';
import { decks } from './decks';

function sparePartCard(index: number) {
  const { heading: assembly, rows } = sparePartsPage(index);
  // Row 0 names the columns, so the first part is in row 1.
  const [number, part, count, place] = rows[1]!;
  return card(
    text(
      paragraph(assembly),
      heading(`${part} ${number}`),
      list('ul', `Per unit: ${count}`, `Kept in: ${place}`),
    ),
  );
}

/** A deck has as many cards as its activity's volume says: those beyond the written ones name spare parts. */
export function deckOf({ activityId, name, volume, skippedCards = 0 }: Activity) {
  const { look, cards } = decks[name] ?? decks['Models at a Glance']!;
  // With skippedCards at 2, the third written card becomes number 1. Card 1 of activity 7 has id
  // 701; beyond 100 cards the ids would run into those of activity 8.
  return {
    look,
    cards: Array.from({ length: volume }, (_, index) => ({
      ...(cards[skippedCards + index] ?? sparePartCard(index)),
      number: index + 1,
      /** Also its question's. */
      id: activityId * 100 + index + 1,
    })),
  };
}

export type NumberedCard = Card & { id: number; number: number };

const addressOf = (path?: string) => (path ? `${OWN_ADDRESS}/${path}` : null);

/**
 * The first item of card 701 has id 70101. Reordering a card's items changes which item an id
 * means.
 */
export const itemAnswers = ({ id, items }: NumberedCard) =>
  items.map(({ itemType, content, media }, index) => ({
    pageItemId: id * 100 + index + 1,
    itemSequence: index + 1,
    itemType,
    itemContent: JSON.stringify(content),
    itemMediaResource: media ?? null,
    consumableMediaResourceUrl: addressOf(media),
  }));

/**
 * Takes right out and sends it as correctOption: a JSON list such as ["1","3"] for a multiple
 * choice, the bare first group for a single one.
 */
const configAnswer = ({ right, ...question }: Question) => ({
  ...question,
  isTimed: question.duration > 0,
  correctOption: question.type === QuestionTypes.MULTI_CHOICE ? JSON.stringify(right) : (right[0] ?? ''),
});

export function cardAnswer(numbered: NumberedCard, questionResponse?: CardResponse) {
  const { id, number, templateId, background, question } = numbered;
  return {
    pageId: id,
    pageSequence: number,
    pageMetaData: {
      templateId,
      backgroundUrl: background ?? null,
      consumableBackgroundUrl: addressOf(background),
      backgroundOpacity: 100,
      isQuizTemplate: !!question,
      ...(question && { questionId: id, questionConfig: configAnswer(question), questionResponse }),
    },
    pageItems: itemAnswers(numbered),
  };
}
