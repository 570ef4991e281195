import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openSettings } from '@test/platform/app/openSettings';
import { setAppState } from '@test/platform/app/appState';
import { askForCamera } from '@test/platform/camera/askForCamera';
import { takePicture } from '@test/platform/camera/Camera';
import { discardPicture } from '@test/platform/camera/discardPicture';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { AlertHost } from '@/components/dialogs/AlertHost';
import { currentNotice, dismissNotice, showNotice } from '@/components/notice/showNotice';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LearnerCameraView } from './LearnerCameraView';

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const ALL_WELL = { response_dict: { faceMatched: true } };

async function cameraSays(event: 'cameraReady' | 'mountError') {
  await pass(0);
  await fireEvent(screen.getByTestId('camera'), event);
  await pass(0);
}

async function press(name: string) {
  await fireEvent.press(screen.getByRole('button', { name }));
  for (const ms of [0, 500, 500]) await pass(ms);
}

async function beAway(ms: number) {
  await act(() => setAppState('background'));
  await pass(ms);
  await act(() => setAppState('active'));
  await pass(750);
}

async function show() {
  const service = { answer: (): unknown => ALL_WELL };
  const sent = stubServer({ OverallFaceValidation: () => service.answer() });
  const host = { onAwayTooLong: jest.fn(), onLeave: jest.fn() };
  const view = (isStopped: boolean) => (
    <>
      <LearnerCameraView quizId={11} isStopped={isStopped} {...host} />
      <AlertHost />
    </>
  );
  await render(view(false));
  return { ...host, service, sent, setStopped: (isStopped: boolean) => screen.rerender(view(isStopped)) };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  signIn();
});
afterEach(async () => {
  await act(dismissNotice);
  jest.useRealTimers();
});

test.each([
  ['an answer after 2.4 s', 2400, ALL_WELL, 5400],
  ['an answer after 7 s', 7000, ALL_WELL, 7001],
  ['a failed check', 0, status(500), 5001],
])(
  '%s: the next picture follows in time, and none stays on the device',
  async (_name, takes, answer, nextAt) => {
    const { service, sent } = await show();
    service.answer = () => new Promise((resolve) => setTimeout(resolve, takes, answer));
    await cameraSays('cameraReady');
    await pass(nextAt - 5);
    expect(sent).toHaveLength(1);
    await pass(5);
    expect(sent).toHaveLength(2);
    expect(discardPicture).toHaveBeenCalledWith('file:///cache/picture.jpg');
  },
);

test('a camera that fails to start, and a picture that fails, are tried again', async () => {
  const { sent } = await show();
  await cameraSays('mountError');
  expect(screen.queryByTestId('camera')).toBeNull();
  await pass(5000);

  takePicture.mockRejectedValueOnce(new Error('Busy'));
  await cameraSays('cameraReady');
  expect(sent).toHaveLength(0);
  await pass(1000);
  expect(sent).toHaveLength(1);
});

test('the badge is not green while nobody watches', async () => {
  const { service } = await show();
  const { SUCCESS, WARNING } = CurrentTheme.Theme;
  const expectBadge = (backgroundColor: string) =>
    expect(screen.getByTestId('cameraBadge')).toHaveStyle({ backgroundColor });
  await cameraSays('mountError');
  await pass(5000);
  expectBadge(WARNING);
  await cameraSays('cameraReady');
  expectBadge(SUCCESS);

  service.answer = () => status(500);
  await pass(5000);
  expectBadge(WARNING);
  service.answer = () => ALL_WELL;
  await pass(5001);
  expectBadge(SUCCESS);
});

test("a finding warns and turns the badge red; a clean result takes only the camera's own notice away", async () => {
  const { service } = await show();
  const { ALERT, SUCCESS } = CurrentTheme.Theme;
  async function next(answer: unknown) {
    service.answer = () => answer;
    await pass(5000);
  }
  await cameraSays('cameraReady');

  await next({ response_dict: { book: true } });
  expect(currentNotice()?.text).toBe('Warning: Book used | Face not recognised');
  expect(screen.getByTestId('cameraBadge')).toHaveStyle({ backgroundColor: ALERT });

  await next({});
  expect(currentNotice()).toBeUndefined();
  expect(screen.getByTestId('cameraBadge')).toHaveStyle({ backgroundColor: SUCCESS });

  await next({ response_dict: { faceMatched: true, cellPhone: true } });
  await act(() => void showNotice({ text: 'Something went wrong' }));
  await next(ALL_WELL);
  expect(currentNotice()?.text).toBe('Something went wrong');
});

test('turning the phone sideways is remarked once for each turn', async () => {
  await show();
  await cameraSays('cameraReady');
  const remarks = [];
  for (const deviceOrientation of [3, 3, 1, 3]) {
    takePicture.mockResolvedValueOnce({ uri: 'file:///a.jpg', deviceOrientation, pictureOrientation: 1 });
    await act(dismissNotice);
    await pass(5000);
    remarks.push(!!currentNotice()?.text.startsWith('Please rotate'));
  }
  expect(remarks).toEqual([true, false, false, true]);
});

test('8 s away change nothing, 11 s end the attempt', async () => {
  const { sent, onAwayTooLong, onLeave } = await show();
  await cameraSays('cameraReady');
  await beAway(8000);
  expect(sent).toHaveLength(1);
  await cameraSays('cameraReady');
  expect(sent).toHaveLength(2);
  expect(onAwayTooLong).not.toHaveBeenCalled();

  await beAway(11_000);
  expect(onAwayTooLong).toHaveBeenCalledTimes(1);
  screen.getByText('Quiz Terminated');
  await press('Close');
  expect(onLeave).toHaveBeenCalledTimes(1);
});

test('during a submission nobody watches and leaving ends nothing; after a failed one the camera is back', async () => {
  const { sent, onAwayTooLong, setStopped } = await show();
  await cameraSays('cameraReady');
  await setStopped(true);
  await beAway(60_000);
  expect([sent.length, onAwayTooLong.mock.calls.length]).toEqual([1, 0]);

  await setStopped(false);
  await cameraSays('cameraReady');
  expect(sent).toHaveLength(2);
});

test('a refused camera leaves the quiz, and says what to do where the settings do not open', async () => {
  askForCamera.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 0, false)));
  openSettings.mockImplementationOnce(() => new Promise((_, reject) => setTimeout(reject, 0)));
  const { onLeave } = await show();
  await pass(0);
  await press('Proceed');
  expect(onLeave).toHaveBeenCalledTimes(1);
  expect(currentNotice()?.text).toBe('Open device settings and give camera permission manually.');
});
