/*
 * Checks the question bank against the catalogue's quizzes, and pins the exact text that a
 * serialized question must have.
 */
import { ActivityTypes } from '../records/activities';
import { makeCatalogue } from '../records/catalogue/makeCatalogue';
import { quizModules } from '../records/catalogue/quizModules';
import { questionsOf } from './questionsOf';
import { serializedQuestion } from './serializedQuestion';
import { languagesOf } from './serviceQuiz';

test('every quiz has as many questions as its list row says, in each language, and none twice', () => {
  const kinds: number[] = [ActivityTypes.QUIZ, ActivityTypes.SERVICE_QUIZ];
  // A set of texts is compared with the volume, so a missing question and a repeated one both make
  // it too small.
  const faulty = [...makeCatalogue().activities, ...quizModules().flatMap(({ activities }) => activities)]
    .filter(({ activityType }) => kinds.includes(activityType))
    .filter((quiz) =>
      languagesOf(quiz).some(
        (language) => new Set(questionsOf(quiz, language).map(({ text }) => text)).size !== quiz.volume,
      ),
    );
  // Comparing names, not a count, makes a failure say which quizzes are at fault.
  expect(faulty.map(({ name }) => name)).toEqual([]);
});

test('a question is written in the stored form', () => {
  // Each option is an item with an empty list of its own, and the numbers in the last list carry a
  // mark before them.
  expect(
    serializedQuestion({
      correctAnswer: 1,
      instructions: 'Pick two',
      options: ['Tyres', 'Lights'],
      question: 'What is checked?',
      z_correctAnswers: [1, 2],
    }),
  ).toBe(
    '1♩2♩♁♩Mopokiv.model.quiz.MultipleChoiceQuestion♩♀♩Mopokiv.model.quiz.QuizQuestionContentItem♩' +
      '❪♁♩1♩Pick two♩╠❪♀♩Tyres♩╠╣❫═❪♀♩Lights♩╠╣❫╣♩❪♀♩What is checked?♩╠╣❫♩╠∏♩1═∏♩2╣❫',
  );
});
