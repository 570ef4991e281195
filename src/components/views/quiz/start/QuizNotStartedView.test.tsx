import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { question } from '@test/quiz';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { currentNotice, dismissNotice } from '@/components/notice/showNotice';
import { QuizSettings, type QuizSettingsJson } from '@/models/quiz/QuizSettings';

import { instructionRows } from './instructionRows';
import { QuizNotStartedView } from './QuizNotStartedView';

beforeEach(() => {
  jest.useFakeTimers();
  signIn();
});
afterEach(() => {
  dismissNotice();
  jest.useRealTimers();
});

test.each<[QuizSettingsJson, number, string[]]>([
  [{}, 1, ['1 Question', 'Unlimited']],
  [{ questionCount: 10, allowedDuration: 30 }, 25, ['10 Questions', '30 mins']],
  // This organisation has no proctoring.
  [
    { allowedDuration: 1, shouldRevealExplanationByQuestion: true, isProctoredQuiz: true },
    2,
    ['2 Questions', '1 min', 'This is a self-revealing quiz.'],
  ],
])('the instructions for %j', (settings, loaded, rows) =>
  expect(instructionRows(new QuizSettings(settings), loaded, false).map(({ text }) => text)).toEqual(rows),
);

test('two taps start once; a start that fails says so and can be repeated', async () => {
  let answer: unknown = status(500);
  const sent = stubServer({
    'startParticipantQuiz/11': () => new Promise((resolve) => setTimeout(resolve, 1000, answer)),
    getQuizForParticipant: () => ({ participantStatus: 0 }),
  });
  const count = () => sent.filter(({ url }) => url.includes('startParticipantQuiz')).length;
  const onStarted = jest.fn();
  await render(
    <QuizNotStartedView
      quizSettings={new QuizSettings({})}
      quizQuestionAnswers={[question()]}
      activityId={11}
      onBack={jest.fn()}
      onUpdateQuizParticipantStatus={onStarted}
    />,
  );
  async function tapTwice() {
    for (let tap = 0; tap < 2; tap++)
      await fireEvent.press(screen.getByRole('button', { name: 'Start Now' }));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }

  await tapTwice();
  expect([count(), onStarted.mock.calls.length, currentNotice()?.text]).toEqual([
    1,
    0,
    'Something went wrong',
  ]);

  answer = true;
  await tapTwice();
  expect([count(), onStarted.mock.calls.length, currentNotice()]).toEqual([2, 1, undefined]);
});
