import type { QuizServiceSettings } from '@/components/views/quizservice/records';
import { getUpdatedSelectedAnswerIds } from '@/components/views/quizservice/store/questions';
import { questionViewSliceActions } from '@/components/views/quizservice/store/questionViewSlice';
import { quizBaseSliceActions } from '@/components/views/quizservice/store/quizBaseSlice';
import { createQuizStore } from '@/components/views/quizservice/store/QuizStore';

import { activateQuestion, selectOption } from './moves';
import { isNextDisabled, isSwipingAllowed, nextButtonLabelOf, nextStepOf } from './nextButton';
import { areOptionsClosed, revealRulesOf } from './revealRules';

const QUIZZES = {
  plain: { revealQuestionType: 2, revealAnswersForAll: true },
  answers: { revealQuestionType: 1 },
  verdicts: { revealAnswersForCorrect: true },
  both: { revealQuestionType: 1, revealAnswersForCorrect: true },
  silent: {},
} satisfies Record<string, Partial<QuizServiceSettings>>;

type Stage = 'open' | 'chosen' | 'saved' | 'explained';

/** Two questions, of which the other one is answered. */
function stateOf(quiz: keyof typeof QUIZZES, place: 'first' | 'last', stage: Stage, isReview = false) {
  const store = createQuizStore();
  const { dispatch, getState } = store;
  const questions = ['first', 'last'].map((questionId) => ({
    questionId,
    type: 1,
    text: '',
    answers: [{ optionNumber: 1, text: '', isActive: false, isCorrect: isReview || null }],
    chosenAnswerIdsByLearner: questionId === place ? undefined : [1],
  }));
  dispatch(
    quizBaseSliceActions.updateQuizSettings({ ...getState().quizBaseState.quizSettings, ...QUIZZES[quiz] }),
  );
  dispatch(quizBaseSliceActions.toggleIsReviewQuestions(isReview));
  dispatch(questionViewSliceActions.updateSections([{ sectionId: 's', title: '', questions }]));
  activateQuestion(store, place);

  if (stage !== 'open') selectOption(store, place, 1);
  if (!isReview && (stage === 'saved' || stage === 'explained')) {
    dispatch(
      questionViewSliceActions.updateAnswerSaveResponse({
        saveResponse: { isSuccess: true },
        currentQuestion: getState().questionViewState.activeQuestion!,
        isRevealAnswer: revealRulesOf(getState()).isRevealAnswer,
      }),
    );
  }
  if (stage === 'explained') dispatch(questionViewSliceActions.toggleIsShowExplanation(true));
  return getState();
}

test.each([
  ['plain', 'first', 'open', 'Next', 'move'],
  ['plain', 'first', 'chosen', 'Next', 'save'],
  ['plain', 'last', 'open', 'Submit', 'confirm'],
  ['plain', 'last', 'chosen', 'Submit', 'submit'],
  ['answers', 'first', 'chosen', 'Submit', 'save'],
  ['answers', 'first', 'saved', 'See Explanation', 'explain'],
  ['answers', 'first', 'explained', 'Next', 'move'],
  ['answers', 'last', 'chosen', 'Submit', 'save'],
  ['answers', 'last', 'saved', 'See Explanation', 'explain'],
  ['answers', 'last', 'explained', 'Submit', 'submit'],
  ['verdicts', 'first', 'chosen', 'Submit', 'save'],
  ['verdicts', 'first', 'saved', 'Next', 'move'],
  ['verdicts', 'last', 'chosen', 'Submit', 'submit'],
  ['verdicts', 'last', 'saved', 'Submit', 'submit'],
  ['both', 'first', 'saved', 'Next', 'move'],
  ['both', 'last', 'chosen', 'Submit', 'save'],
  ['both', 'last', 'saved', 'Next', 'move'],
] as const)('%s quiz, %s question, %s: "%s" does %s', (quiz, place, stage, label, step) => {
  const state = stateOf(quiz, place, stage);
  expect([nextButtonLabelOf(state), nextStepOf(state)]).toEqual([label, step]);
});

test.each([
  ['plain', 'first', 'open', 'See Explanation', 'explain'],
  ['plain', 'first', 'explained', 'Next', 'move'],
  ['plain', 'last', 'open', 'See Explanation', 'explain'],
  ['plain', 'last', 'explained', 'Next', 'result'],
  ['verdicts', 'first', 'open', 'Next', 'move'],
  ['both', 'last', 'open', 'Next', 'result'],
  ['silent', 'last', 'open', 'Next', 'result'],
] as const)('review of a %s quiz, %s question, %s: "%s" does %s', (quiz, place, stage, label, step) => {
  const state = stateOf(quiz, place, stage, true);
  expect([nextButtonLabelOf(state), nextStepOf(state)]).toEqual([label, step]);
});

test.each([
  ['plain', 'saved', false, ['next', 'swiping', 'options']],
  ['answers', 'open', false, ['options']],
  ['answers', 'chosen', false, ['next', 'options']],
  ['answers', 'explained', false, ['next']],
  ['verdicts', 'saved', false, ['next']],
  ['answers', 'open', true, ['next', 'swiping']],
] as const)('%s quiz, last question %s, review %s: only %j take input', (quiz, stage, isReview, open) => {
  const state = stateOf(quiz, 'last', stage, isReview);
  const controls = {
    next: !isNextDisabled(state),
    swiping: isSwipingAllowed(state),
    options: !areOptionsClosed(state),
  };
  expect(Object.entries(controls).flatMap(([name, isOpen]) => (isOpen ? name : []))).toEqual(open);
});

test.each([
  [1, [2], 3, [3]],
  [1, [3], 3, []],
  [2, [3, 1], 2, [3, 1, 2]],
  [2, [3, 1, 2], 1, [3, 2]],
  [3, [1], 2, [1]],
])('question type %d with %j: a tap on %d leaves %j', (type, chosen, tapped, left) => {
  expect(getUpdatedSelectedAnswerIds(chosen, tapped, type)).toEqual(left);
});
