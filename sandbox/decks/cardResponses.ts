/*
 * Judges answers to question cards and makes up sample responses in the same format. A choice is
 * answered by a list of groups, a match by a list of pairs with the target first and the source
 * second. The items in a pair are traced back to the card through the ids that itemAnswers
 * computes.
 */
import { membersOf } from '../server/parsed';
import { AnswerStates, QuestionTypes, type CardResponse, type Question } from './Card';
import { itemAnswers, type NumberedCard } from './deckOf';

/** Whether an answer is right. Nothing if it is no answer to this card. */
export function judge(card: NumberedCard, { type, right }: Question, answer: unknown) {
  if (!Array.isArray(answer)) return undefined;
  if (type !== QuestionTypes.MATCH_OPTIONS) {
    const isOption = (group: unknown) => card.items.some(({ content }) => content.group === group);
    if (!answer.every(isOption) || (type === QuestionTypes.SINGLE_CHOICE && answer.length > 1))
      return undefined;
    // Order does not count: ['3', '1'] is right for ['1', '3']. The equal length rules out extra
    // options, and ['1', '1'] fails because '3' is missing.
    return answer.length === right.length && right.every((group) => answer.includes(group));
  }

  const ids = itemAnswers(card).map(({ pageItemId }) => pageItemId);
  const groupOf = (item: unknown, side: string) => {
    // The ids are in the order of card.items, so an id's position finds its item. An unknown id
    // gives -1, hence no content and no group.
    const content = card.items[ids.indexOf(Number(membersOf(item).pageItemId))]?.content;
    return content?.matchEntityType === side ? content.group : undefined;
  };
  const pairs = answer.map(membersOf).map(({ 0: target, 1: source }) => ({
    groups: [groupOf(target, 'target'), groupOf(source, 'source')],
    order: membersOf(target).order,
  }));
  // One unusable pair voids the whole answer instead of making it wrong. The order must be an
  // integer, but its value is not compared.
  if (!pairs.every(({ groups, order }) => groups.every(Boolean) && Number.isInteger(order))) return undefined;
  const sources = card.items.filter(({ content }) => content.matchEntityType === 'source');
  return pairs.length === sources.length && pairs.every(({ groups }) => groups[0] === groups[1]);
}

/** A wrong match has its first two partners swapped. */
function sampleAnswer(card: NumberedCard, { type, right }: Question, isRight: boolean) {
  // Replaces the JSON string from itemAnswers with the content itself, so that matchEntityType can
  // be read below.
  const items = itemAnswers(card).map((item, index) => ({
    ...item,
    itemContent: card.items[index]!.content,
  }));
  if (type !== QuestionTypes.MATCH_OPTIONS)
    return isRight ? right : [['1', '2', '3'].find((group) => !right.includes(group))];

  const column = (side: string) => items.filter(({ itemContent }) => itemContent.matchEntityType === side);
  return column('source').map((source, index) => {
    // With three pairs, a wrong answer takes the targets in the order 1, 0, 2.
    const order = isRight || index > 1 ? index : 1 - index;
    return [{ ...column('target')[order], order }, source];
  });
}

export type Outcome = 'right' | 'wrong' | 'timedOut';

/** What the app would have saved at a first attempt. */
export function sampleResponse(card: NumberedCard, question: Question, outcome: Outcome): CardResponse {
  const [isCorrect, isTimedOut] = [outcome === 'right', outcome === 'timedOut'];
  return {
    answerState: isTimedOut ? AnswerStates.TIMED_OUT : AnswerStates.ANSWERED,
    isCorrect,
    score: isCorrect ? question.score : question.negativeScore,
    timeSpent: 8000,
    answer: isTimedOut ? '' : JSON.stringify(sampleAnswer(card, question, isCorrect)),
    pastAttemptsCount: 0,
    pastAttempts: [],
  };
}
