import { matchCard } from '@test/flashcardDecks';

import { type QuizPage, readPage } from '@/components/views/flashcards/FlashcardPage';
import { groupOf } from '@/components/views/flashcards/FlashcardPageItem';
import { respond } from '@/components/views/flashcards/FlashcardQuestionResponse';

import {
  answeredBoard,
  type MatchBoard,
  openBoard,
  pairsOf,
  resultsOf,
  selectDestination,
  selectSource,
} from './matchRules';

const groupsOf = ({ destinationItems }: MatchBoard) => destinationItems.map(groupOf);

/** Pairs the sources a, b and c with the targets of these groups. */
const paired = (board: MatchBoard, groups: string) =>
  [...groups].reduce(
    (before, group, source) =>
      selectDestination(selectSource(before, source), groupsOf(board).indexOf(group)),
    board,
  );

function handIn(page: QuizPage, board: MatchBoard, isTimedOut = false) {
  const { questionConfig, questionResponse: response } = page.question;
  const questionResponse = respond(questionConfig, { response, answer: pairsOf(board), isTimedOut }, 0);
  const shown = answeredBoard({ ...page, question: { ...page.question, questionResponse } });
  const results = resultsOf(shown);
  return {
    isCorrect: questionResponse.isCorrect,
    column: groupsOf(shown),
    marks: results.map(({ isCorrect }) => isCorrect),
    rightPartners: results.map((result) => groupsOf(shown)[result.destinationIndexOnShuffledItem]),
  };
}

const page = readPage(matchCard()) as QuizPage;

test('there is an answer only while every source has a partner; a tap on a source undoes its pair', () => {
  const board = openBoard(page);
  expect(pairsOf(paired(board, 'ab'))).toEqual([]);
  const complete = paired(board, 'abc');
  expect(pairsOf(complete).map(([target, source]) => [target.order, groupOf(source)])).toEqual(
    [...'abc'].map((group) => [groupsOf(board).indexOf(group), group]),
  );
  const undone = selectSource(complete, 1);
  expect([pairsOf(undone), undone.waiting]).toEqual([[], undefined]);
  expect(selectSource(selectSource(undone, 1), 1)).toEqual(undone);
});

test.each([
  ['abc', true, [true, true, true]],
  ['acb', false, [true, false, false]],
])(
  'pairs %s: marks and result both go by group, and the column stays as it was seen',
  (groups, isCorrect, marks) => {
    const board = openBoard(page);
    expect(handIn(page, paired(board, groups))).toEqual({
      isCorrect,
      marks,
      column: groupsOf(board),
      rightPartners: ['a', 'b', 'c'],
    });
  },
);

test("after a time-out all are wrong, beside the targets in the card's order", () => {
  expect(handIn(page, paired(openBoard(page), 'ab'), true)).toEqual({
    isCorrect: false,
    marks: [false, false, false],
    column: ['c', 'a', 'b'],
    rightPartners: ['a', 'b', 'c'],
  });
});

test('a right partner that was left over is not in view afterwards', () => {
  const withSpare = readPage(matchCard({}, ['a', 'b', 'c', 'x'])) as QuizPage;
  expect(handIn(withSpare, paired(openBoard(withSpare), 'axc')).rightPartners).toEqual(['a', undefined, 'c']);
});

test('a source without a partner may stay alone', () => {
  const withoutB = readPage(matchCard({}, ['a', 'c'])) as QuizPage;
  const board = openBoard(withoutB);
  const first = selectDestination(selectSource(board, 0), groupsOf(board).indexOf('a'));
  expect(pairsOf(first)).toEqual([]);
  const all = selectDestination(selectSource(first, 2), groupsOf(board).indexOf('c'));
  expect(handIn(withoutB, all)).toMatchObject({ isCorrect: true, marks: [true, true, true] });
});
