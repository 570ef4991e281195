import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { signIn } from '@test/signIn';

import { applyDefaultTerms } from '@/language/defaultTerms';
import { Activity } from '@/models/activity/Activity';
import type { ScreenProps } from '@/navigation/slots';

import { ActivityThemesCompletionView } from './ActivityThemesCompletionView';
import type { ActivityThemesViewParams } from './ActivityThemesViewParams';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const clipReports = (event: string, value?: object) =>
  act(() => screen.getByTestId('videoSurface', { includeHiddenElements: true }).props[event](value));

let redraw: () => unknown;

async function open(changes: ActivityThemesViewParams = {}) {
  const params = {
    videoUrl: 'https://assets.example/theme.mp4',
    hasNextActivity: true,
    canLearnerAccessNextActivity: true,
    nextActivity: new Activity({ activityId: 12, name: 'Exits' }),
    onNavigateToNextActivity: jest.fn(),
    ...changes,
  };
  const props = { navigation: { isFocused: useIsFocused }, route: { params } };
  const view = () => (
    <ActivityThemesCompletionView {...(props as unknown as ScreenProps<'ActivityThemesView'>)} />
  );
  await render(view());
  redraw = () => screen.rerender(view());
  return params.onNavigateToNextActivity;
}

beforeEach(() => {
  jest.useFakeTimers();
  signIn();
  applyDefaultTerms();
});
afterEach(() => jest.useRealTimers());

test('a tap on the next activity and the end of the clip move on once', async () => {
  const moveOn = await open();
  await clipReports('onLoad', { duration: 12.2 });
  await pass(12_000);
  expect(moveOn).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('Exits'));
  expect(moveOn).toHaveBeenCalledTimes(1);
  await clipReports('onEnd');
  expect(moveOn).toHaveBeenCalledTimes(1);
});

test.each([
  ['ends', () => clipReports('onEnd')],
  ['fails', () => clipReports('onError', new Error('404'))],
  ['never loads', () => pass(10_000)],
  [
    'stalls',
    async () => {
      await clipReports('onLoad', { duration: 4 });
      await pass(14_000);
    },
  ],
])('after the last activity there is no row, and a clip that %s moves on', async (_, happen) => {
  const moveOn = await open({ canShowDoneButton: true, isModuleCompleted: true });
  expect(screen.queryByText('Exits')).toBeNull();
  expect(screen.getByText(/^You completed the [^{]+$/)).toBeOnTheScreen();
  await happen();
  expect(moveOn).toHaveBeenCalledTimes(1);
});

test('a clip that ended under another screen moves on once its own is back', async () => {
  const moveOn = await open({ canShowDoneButton: true });
  jest.mocked(useIsFocused).mockReturnValue(false);
  await redraw();
  await clipReports('onEnd');
  await pass(60_000);
  expect(moveOn).not.toHaveBeenCalled();
  jest.mocked(useIsFocused).mockReturnValue(true);
  await redraw();
  await pass(10_000);
  expect(moveOn).toHaveBeenCalledTimes(1);
});
