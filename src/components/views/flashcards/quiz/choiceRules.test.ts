import { choiceCard } from '@test/flashcardDecks';

import { type QuizPage, readPage } from '@/components/views/flashcards/FlashcardPage';

import { choose, optionsOf, stateOf } from './choiceRules';

test('options named by whole numbers get the first letters', () => {
  const page = readPage(choiceCard({}, ['b', '10', 'constructor', '2', 'b']));
  expect(optionsOf(page).map(({ group, items }) => [group, items.length])).toEqual([
    ['2', 1],
    ['10', 1],
    ['b', 2],
    ['constructor', 1],
  ]);
});

test('a tap moves a single choice, and toggles one of several', () => {
  expect([choose(['a'], 'b', false), choose(['a'], 'a', false)]).toEqual([['b'], ['a']]);
  expect([choose(['a'], 'b', true), choose(['a', 'b'], 'a', true)]).toEqual([['a', 'b'], ['b']]);
});

test.each([
  ['open', 1, 0, ['chosen', 'chosen', 'plain', 'plain']],
  ['answered with an attempt left', 2, 0, ['right', 'missed', 'plain', 'plain']],
  ['answered for the last time', 2, 1, ['right', 'wrong', 'right', 'plain']],
])('one right and one wrong option chosen, %s', (_name, answerState, pastAttemptsCount, states) => {
  const { question } = readPage(
    choiceCard({ type: 2, correctOption: '["a","c"]', reattemptCount: 1 }),
  ) as QuizPage;
  const questionResponse = { ...question.questionResponse, answerState, pastAttemptsCount };
  const stateOfOption = (group: string) => stateOf(group, ['a', 'b'], { ...question, questionResponse });
  expect(['a', 'b', 'c', 'd'].map(stateOfOption)).toEqual(states);
});
