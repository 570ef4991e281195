import { act, render, screen, userEvent } from '@testing-library/react-native';
import { question, type TestQuestion } from '@test/quiz';

import { AlertHost } from '@/components/dialogs/AlertHost';

import { pageAction } from './pageAction';
import { QuizActivityItem } from './QuizActivityItem';
import type { QuizActivityItemProps } from './QuizActivityItemProps';

async function press(name: string) {
  await userEvent.press(screen.getByRole('button', { name }));
  for (const ms of [0, 500, 500]) await act(() => jest.advanceTimersByTimeAsync(ms));
}

async function show(fields: TestQuestion, props: Partial<QuizActivityItemProps> = {}) {
  const shown = question(fields);
  const page = {
    questionIdentifier: 1,
    totalNoOfQuestions: 3,
    questionObject: shown.questionObject,
    participantMultiAnswers: shown.participantAnswerData,
    isRight: shown.isRight(),
    selectionChange: jest.fn(),
    onSubmitQuiz: jest.fn(),
    onNavigateToNextQuestion: jest.fn(),
    ...props,
  };
  await render(
    <>
      <QuizActivityItem {...page} />
      <AlertHost />
    </>,
  );
  return page;
}

const marks = () => screen.queryAllByLabelText(/, (Correct|Wrong)$/).map((mark) => mark.props['aria-label']);
const REVEALED = { isRevealing: true, shouldRevelExplanation: true };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a tap reports the option from 1 and the question from 0, until the answer is revealed', async () => {
  const open = await show({});
  await userEvent.press(screen.getByText('Option 1.3'));
  expect(open.selectionChange).toHaveBeenCalledWith(3, 1);
  expect(marks()).toEqual([]);

  const revealed = await show({}, REVEALED);
  await userEvent.press(screen.getByText('Option 1.3'));
  expect(revealed.selectionChange).not.toHaveBeenCalled();
});

test.each([
  [[2], false, ['B, Correct'], 'Spot On! Your answer is correct.'],
  [[3], false, ['B, Correct', 'C, Wrong'], /You selected C$/],
  [[4, 1, 3], true, ['A, Wrong', 'C, Wrong', 'D, Wrong'], /You selected A,C and D$/],
  [[], true, [], "You didn't answer anything"],
])(
  'B is right, %j chosen, only the choice judged: %s',
  async (chosen, isRevealCorrectnessOfOption, marked, verdict) => {
    await show({ correct: [2], chosen }, { ...REVEALED, isRevealCorrectnessOfOption });
    expect(marks()).toEqual(marked);
    expect(screen.getByText(verdict)).toBeTruthy();
  },
);

test.each([
  [0, {}, 'next'],
  [0, { allowOnlyForwardNavigation: true }, 'submitAndNext'],
  [0, { allowOnlyForwardNavigation: true, isQuizCompleted: true, isRevealing: true }, 'next'],
  [0, { shouldRevealExplanationByQuestion: true }, 'submitAnswer'],
  [1, {}, 'submit'],
  [1, { shouldRevealExplanationByQuestion: true, isQuestionAnswered: true }, undefined],
  [1, { isRevealing: true }, 'submitRevealed'],
  [1, { isRevealing: true, canViewReport: true }, 'showReport'],
])('position %i of two with %j leads to %s', (questionIdentifier, page, action) =>
  expect(pageAction({ questionIdentifier, totalNoOfQuestions: 2, ...page })).toBe(action),
);

test('forward only, an open question is left only after asking', async () => {
  const page = await show({}, { allowOnlyForwardNavigation: true });
  await press('Submit and Next');
  await press('Cancel');
  expect(page.onNavigateToNextQuestion).not.toHaveBeenCalled();
  await press('Submit and Next');
  await press('Proceed');
  expect(page.onNavigateToNextQuestion).toHaveBeenCalledTimes(1);
});

test.each([
  [[], false, 0],
  [[1], true, 0],
  [[1], false, 1],
])('"Submit Answer" with %j chosen, saving: %s', async (chosen, isSaving, submissions) => {
  const page = await show({ chosen }, { shouldRevealExplanationByQuestion: true, isSaving });
  await press('Submit Answer');
  expect(page.onSubmitQuiz).toHaveBeenCalledTimes(submissions);
});

test.each([
  ['<p>Oil floats.</p>', 'Oil floats.'],
  ['{"blocks":[{"text":"1 < 2 and 3 > 2"}],"entityMap":{}}', '1 < 2 and 3 > 2'],
  ['42', '42'],
])('the explanation %s', async (questionExplanationText, shown) => {
  await show({}, { ...REVEALED, questionExplanationText });
  await press('View Explanation');
  expect(screen.getByText(shown)).toBeTruthy();
});

test("an empty explanation has no button; an explanation's picture opens once the sheet is gone", async () => {
  await show({}, { ...REVEALED, questionExplanationText: '<p><br></p>' });
  expect(screen.queryByText('View Explanation')).toBeNull();

  await show(
    {},
    { ...REVEALED, questionExplanationText: '<p>Look</p><img src="https://acme.example/a.png">' },
  );
  await press('View Explanation');
  await press('Full screen');
  expect(screen.queryByText('Look')).toBeNull();
  expect(screen.getByTestId('zoomableImage')).toBeTruthy();
  await press('Close');
  expect(screen.queryByTestId('zoomableImage')).toBeNull();
});
