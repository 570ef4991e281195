import { MultipleChoiceQuestion } from '@/models/quiz/MultipleChoiceQuestion';
import { QuizQuestionContentItem } from '@/models/quiz/QuizQuestionContentItem';

import { Serializer } from './Serializer';

const CLASSES = '2♩♁♩Mopokiv.model.quiz.MultipleChoiceQuestion♩♀♩Mopokiv.model.quiz.QuizQuestionContentItem♩';
const SUM = '❪♁♩2♩Pick one♩╠❪♀♩3♩╠╣❫═❪♀♩4♩╠╣❫╣♩❪♀♩2 + 2 = ?♩╠╣❫♩╠∏♩2╣❫';

const read = (value: string) => Serializer.deSerialize(`1♩${CLASSES}${value}`);
const item = (itemText: string) => new QuizQuestionContentItem({ itemText });
const sum = () =>
  new MultipleChoiceQuestion({
    instructions: 'Pick one',
    question: item('2 + 2 = ?'),
    options: [item('3'), item('4')],
    correctAnswer: 2,
  });

test("the server's text of a question is read into our classes", () => {
  expect(read(SUM)).toStrictEqual(sum());
});

test('writing codes nested objects first, and leaves transient members out', () => {
  const question = sum();
  question.options[0]!.tr_optionId = 'q-1';
  expect(Serializer.serialize(question)).toBe(
    `1♩2♩♁♩MultipleChoiceQuestion♩♀♩QuizQuestionContentItem♩${SUM}`,
  );
});

test('a list of plain values comes back as it was written', () => {
  const list = ['a', -0.5, true, false, new Date(86_400_000), null, [[]]];
  expect(Serializer.deSerialize(Serializer.serialize(list))).toEqual(list);
});

test.each([
  ['an empty element ends a list', '╠∏♩1══∏♩2╣', [1]],
  ['a type code may stand as an element of its own', '╠∁═abc═∏═1e2╣', ['abc', 100]],
  ['a code that the table lacks', '❪♂♩x❫', null],
])('%s', (_rule, value, expected) => {
  expect(read(value)).toEqual(expected);
});

test.each([
  ['an empty field clears', '❪♁♩1♩♩╠╣❫', { instructions: undefined }],
  ['missing fields: texts are null, lists stay', '❪♁♩1❫', { instructions: null, z_correctAnswers: [0] }],
  ['a sum is no number', '❪♁♩1+1♩a❫', { correctAnswer: 0, instructions: 'a' }],
  ['one bad element loses its list', '❪♁♩1♩a♩╠╣♩⚬♩╠∏♩2═∏♩a╣❫', { question: null, z_correctAnswers: [0] }],
])('%s', (_rule, value, expected) => {
  expect(read(value)).toMatchObject(expected);
});

test('an older question, without the list, has its single answer in it after curing', () => {
  const question = read('❪♁♩3♩♩╠╣♩❪♀♩a♩╠╣❫❫') as MultipleChoiceQuestion;
  question.curateData();
  expect(question.getCorrectAnswers()).toEqual([3]);
});

test('reserved characters are removed, later class codes are not', () => {
  expect(Serializer.removeRestrictedCharacters('a♩❪❫╠╣═∁∏◎◴⚬♀♁b')).toBe('a♁b');
});
