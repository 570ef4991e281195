import { question } from '@test/quiz';

import { QuizSettings, type QuizSettingsJson } from '@/models/quiz/QuizSettings';
import type { QuizParticipantData } from '@/models/quiz/retrieveQuizForParticipant';

import { cappedTimeSpent, progressRecordOf } from './attemptRules';
import { changeSelectedAnswer, handInAnswer, openAttempt } from './attemptSteps';

function resume(settings: QuizSettingsJson = {}, changes: Partial<QuizParticipantData> = {}) {
  const responseQuestionList = [7, 8].map((questionNumber) => ({ questionNumber, participantAnswers: null }));
  const quiz = {
    viewStatus: 1,
    quizSettings: new QuizSettings(settings),
    quizQuestionAnswers: [question({ questionNo: 7 }), question({ questionNo: 8, correct: [2, 3] })],
    quizResponseToSave: { responseQuestionList },
    currentQuestionNumber: 1,
    ...changes,
  };
  return openAttempt(quiz as QuizParticipantData, 0, false);
}

test.each([
  [0, [2, 3], [3]],
  [0, [2, 3, 3], []],
  [1, [2, 3], [2, 3]],
  [1, [2, 3, 2], [3]],
])('at question %i, of which only 1 has several answers, the taps %j leave %j', (index, taps, answers) => {
  const attempt = taps.reduce((current, option) => changeSelectedAnswer(current, option, index), resume());
  expect(attempt.quizQuestionAnswers[index]!.getParticipantAnswers()).toEqual(answers);
  expect(progressRecordOf(attempt).responseQuestionList[index]).toEqual({
    questionNumber: 7 + index,
    participantAnswers: answers,
  });
});

test('an answer that was revealed or submitted stays as it is', () => {
  const revealed = handInAnswer(changeSelectedAnswer(resume({ isRevealCorrectnessOfOption: true }), 2, 0));
  for (const attempt of [revealed, resume({}, { viewStatus: 2 })])
    expect(changeSelectedAnswer(attempt, 1, 0)).toBe(attempt);
});

test.each([
  [100_000, 85_000],
  [12_000, 12_000],
  [1, 1],
  [null, 300_000],
])('with %j ms stored, the clock of five minutes starts at %i', (TimeLeftToComplete, timeLeft) => {
  expect(resume({ allowedDuration: 5 }, { TimeLeftToComplete }).timeLeft).toBe(timeLeft);
});

test('a stored place beyond the questions opens the last one', () => {
  expect(resume({}, { currentQuestionNumber: 9 }).currentQuestionNumber).toBe(1);
});

test('no save claims more time than the quiz allows', () => {
  const spent = [{ allowedDuration: 5 }, {}].map((settings) => cappedTimeSpent(resume(settings), 400_000));
  expect(spent).toEqual([300_000, 400_000]);
});
