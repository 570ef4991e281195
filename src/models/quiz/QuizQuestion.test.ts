import { SERVER_URL, signIn } from '@test/signIn';

import { MultipleChoiceQuestion } from './MultipleChoiceQuestion';
import { QuizQuestion } from './QuizQuestion';

const newQuestion = () =>
  new QuizQuestion({
    question: { itemText: 'Which are metals?' },
    options: ['Iron', 'Wood', 'Tin'].map((itemText) => ({ itemText })),
    correctAnswer: 1,
    z_correctAnswers: [1, 3],
  });

test.each([
  [[3, 1], true],
  [[1], false],
  [[1, 1], false],
  [[1, 2, 3], false],
])('the answer %j to a question whose options 1 and 3 are right: %s', (answers, isRight) => {
  expect(newQuestion().isCorrectAnswer(answers)).toBe(isRight);
});

test('a question stored without a list of right answers has its single one', () => {
  const stored = new MultipleChoiceQuestion({ correctAnswer: 2 });
  Object.assign(stored, { z_correctAnswers: null });
  stored.curateData();
  expect(stored.getCorrectAnswers()).toEqual([2]);
});

test('the single correct answer follows the list', () => {
  const question = newQuestion();
  question.setCorrectAnswers([2]);
  expect([question.questionObject.correctAnswer, question.doesQuestionHaveMultipleCorrectAnswers()]).toEqual([
    2,
    false,
  ]);
  question.setCorrectAnswers([]);
  expect(question.questionObject.correctAnswer).toBe(0);
});

test('options are numbered from 1, and an added one is new until it is edited', () => {
  const question = newQuestion();
  question.addOption('Glass');
  expect(question.getOptionId(0)).toMatch(/^q-\d+-o1-\d+$/);
  expect(question.getOptionId(3)).toMatch(/^q-\d+-o4-\d+$/);
  expect(question.isOptionNew(3)).toBe(true);

  question.setOptionText(3, 'Zinc');
  question.removeOption(0);
  expect([question.getOptionCount(), question.getOptionText(2), question.isOptionNew(2)]).toEqual([
    3,
    'Zinc',
    false,
  ]);
});

test('a question without text is invalid once it has been validated', () => {
  const question = newQuestion();
  question.setQuestionText('');
  expect([question.isValid(), question.isValid(true), question.validate()]).toEqual([true, false, ['Empty']]);
});

const SERVED = `src="${SERVER_URL}api/account/getFile/${btoa('images/q1.png')}"`;

test.each([
  [
    `<p><img alt="a" src='images/q1.png'> or <img src="images/q1.png"/></p>`,
    `<p><img alt="a" ${SERVED}> or <img ${SERVED}/></p>`,
  ],
  ['<img data-src="small.png" src="images/q1.png">', `<img data-src="small.png" ${SERVED}>`],
  ['<img src="https://cdn.test/q1.png">', undefined],
  ['<video src="clip.mp4">', undefined],
])('only bare picture paths are pointed at the server: %s', (html, curated) => {
  signIn();
  expect(QuizQuestion.curateAssetsInRichText(html)).toBe(curated ?? html);
});
