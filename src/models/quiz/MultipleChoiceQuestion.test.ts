import { MultipleChoiceQuestion } from './MultipleChoiceQuestion';

test.each([
  ['Ready?', ['Yes', 'yes'], true],
  ['Ready?', ['Yes', 'Yes'], false],
  ['Ready?', ['Yes', ''], false],
  ['', ['Yes', 'No'], false],
])('"%s" with the options %j is valid: %s', (itemText, options, isValid) => {
  const json = { question: { itemText }, options: options.map((text) => ({ itemText: text })) };
  expect(new MultipleChoiceQuestion(json).validateQuestion()).toBe(isValid);
});

test('a plain record with a single answer has it as its list', () => {
  const question = new MultipleChoiceQuestion({ correctAnswer: 2 });
  expect([1, 2].map((option) => question.isCorrectAnswer(option))).toEqual([false, true]);
});
