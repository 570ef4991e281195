import { question } from '@test/quiz';

import { QuizSettings, type QuizSettingsJson } from '@/models/quiz/QuizSettings';

import {
  getReAttemptButtonTitle,
  getScoreBreakupSectionLevels,
  identityVerdict,
  resultOffers,
  type SubmittedQuiz,
} from './resultRules';

const BEAT = { isReattemptToBeatScore: true };
const PASSED = { hasUserPassed: true };

test.each<[QuizSettingsJson, Partial<SubmittedQuiz>, string[]]>([
  [{ reattemptsAllowed: 3 }, {}, ['Reattempt (2 Attempts left)']],
  [{ reattemptsAllowed: 3 }, { attemptCount: 3 }, ['review']],
  [{ reattemptsAllowed: 3 }, PASSED, ['review']],
  [{ reattemptsAllowed: 0 }, { isRevealed: false }, []],
  [
    { reattemptsAllowed: -1, isRevealCorrectnessOfOption: true },
    { isRevealed: false },
    ['review', 'Reattempt'],
  ],
  [{ reattemptsAllowed: -1, ...BEAT }, PASSED, ['Beat Score']],
  [{ reattemptsAllowed: 2, ...BEAT }, PASSED, ['Beat score (1 Attempt left)']],
  [
    { reattemptsAllowed: 2, ...BEAT },
    { ...PASSED, quizQuestionAnswers: [question({ chosen: [1] })] },
    ['review'],
  ],
])('offers, case %#: %j', (settings, attempt, expected) => {
  const quiz = {
    quizSettings: new QuizSettings(settings),
    quizQuestionAnswers: [question({ chosen: [1] }), question({ chosen: [2] })],
    attemptCount: 1,
    hasUserPassed: false,
    isRevealed: true,
    ...attempt,
  };
  const { canReview, canReattempt, isToBeatScore } = resultOffers(quiz);
  const offers = [canReview && 'review', canReattempt && getReAttemptButtonTitle(quiz, isToBeatScore)];
  expect(offers.filter(Boolean)).toEqual(expected);
});

test.each([
  [{ identityResult: 'High', identityResultScore: 0.7 }, 'SUCCESS'],
  [{ identityResult: 'Medium', identityResultScore: 0.5 }, 'WARNING'],
  [{ identityResult: 'Low', identityResultScore: 0.49 }, 'ALERT'],
  [{ identityResult: 'Low', identityResultScore: 0.1, modifiedResult: 'Pass' }, 'SUCCESS'],
  [{ modifiedResult: 'In review' }, 'WARNING'],
  [{ identityResultScore: 1 }, undefined],
])('the identity result %j is %s', (result, color) => expect(identityVerdict(result)?.color).toBe(color));

test('numbered sections come first, the others as they occur, each with the levels that it has', () => {
  const questions = [
    question({ sectionName: 'constructor', difficultyLevel: 3, chosen: [1] }),
    question({ sectionName: '2' }),
    question({ sectionName: 'Basics' }),
    question({ sectionName: 'constructor', difficultyLevel: 1 }),
    question({ sectionName: '1' }),
  ];
  const sections = getScoreBreakupSectionLevels(questions, new QuizSettings({}));
  expect(sections.map(({ sectionName }) => sectionName)).toEqual(['1', '2', 'constructor', 'Basics']);
  expect(sections[2]!.levels).toEqual([
    { name: 'Easy', answered: 0, points: 0, right: 0, wrong: 0, skipped: 1 },
    { name: 'Difficult', answered: 1, points: 3, right: 1, wrong: 0, skipped: 0 },
  ]);
});
