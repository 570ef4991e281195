import { MarkingSchemeEntry } from './MarkingSchemeEntry';
import { QuizSettings } from './QuizSettings';

test('a quiz whose author decided nothing is untimed, whole, marked 1, 2, 3 and taken once', () => {
  const settings = new QuizSettings({ allowedDuration: 0, questionCount: 0 });
  expect(settings).toMatchObject({
    allowedDuration: -1,
    allowPartialSubmission: true,
    selectAllQuestions: true,
    passCriteria: '',
    reattemptsAllowed: 0,
  });
  expect(settings.getNumberOfQuestionsToLaunch(12)).toBe(12);
  expect(
    settings.markingScheme.map((entry) => [
      entry.difficultyLevelName,
      entry.positivePoints,
      entry.negativePoints,
    ]),
  ).toEqual([
    ['Easy', 1, 0],
    ['Medium', 2, 0],
    ['Difficult', 3, 0],
  ]);
});

test("an author's false and empty scheme are kept", () => {
  const json = { allowPartialSubmission: false, selectAllQuestions: false, markingScheme: [] };
  expect(new QuizSettings(json)).toMatchObject(json);
});

test('points for a wrong answer are a deduction, whichever sign the server sends', () => {
  const settings = new QuizSettings({
    markingScheme: [
      { difficultyLevelId: 1, negativePoints: 1 },
      { difficultyLevelId: 2, negativePoints: -2 },
    ],
  });
  const deductions = () =>
    [1, 2, 3].map((level) => settings.getMarkingSchemeForDifficultyLevel(level)?.negativePoints);
  expect(deductions()).toEqual([-1, -2, undefined]);

  settings.setMarkingSchemePoints(1, MarkingSchemeEntry.PointTypes.NEGATIVE, 1);
  expect(deductions()).toEqual([1, -2, undefined]);
});

test.each([
  [2, [true, true, false, false]],
  [-1, [true, true, true, true]],
  [0, [false, false, false, false]],
])('with %i re-attempts allowed, after 0, 1, 2 and 9 attempts: %j', (reattemptsAllowed, allowed) => {
  const settings = new QuizSettings({ reattemptsAllowed });
  expect([0, 1, 2, 9].map((count) => settings.isReattemptAllowed(count))).toEqual(allowed);
});

test('another way of drawing questions discards the breakdown', () => {
  const settings = new QuizSettings({ questionBreakdown: [{ section: 'A' }] });
  expect(settings.isRandomisedOnSectionsAndDifficulty()).toBe(true);
  settings.setRandomisedSelection(QuizSettings.RandomisedState.DIFFICULTY_ONLY);
  expect([settings.isRandomisedOnSectionsAndDifficulty(), settings.questionBreakdown]).toEqual([false, []]);
});
