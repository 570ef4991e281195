import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { seeks } from '@test/platform/video/VideoSurface';
import { View } from 'react-native';

import { AttachmentVideoPlayer } from './AttachmentVideoPlayer';

const measure = jest.spyOn(View.prototype as View, 'measure');
const video = () => screen.getByTestId('videoSurface').props;
const play = () => fireEvent.press(screen.getByRole('button', { name: 'Play' }));

/** The frame is 200 high. */
async function scrollTo(top: number, width = 300) {
  measure.mockImplementation((report) => report(0, 0, width, 200, 0, top));
  await act(() => jest.advanceTimersByTimeAsync(100));
}

beforeEach(async () => {
  jest.useFakeTimers();
  measure.mockClear();
  await render(<AttachmentVideoPlayer videoUrl="https://cdn.test/a.mp4" enableOnPressThumbnail={false} />);
  await act(() => video().onLoad({ duration: 4 }));
});
afterEach(() => jest.useRealTimers());

test.each([
  ['goes on inside the window', [100, 0], false],
  ['pauses when an edge leaves the window', [100, -20], true],
  ['plays although it was partly outside at the tap', [-20, -40], false],
  ['pauses even then once nothing of it shows', [-20, -200], true],
])('it %s', async (_, places, isPaused) => {
  await play();
  for (const top of places) await scrollTo(top);
  expect(video().paused).toBe(isPaused);
});

test('it goes on while the phone turns: its frame may be that of the other window', async () => {
  await play();
  await scrollTo(100);
  await scrollTo(100, 1334);
  expect(video().paused).toBe(false);
});

test('it measures nothing while it rests, and after the end plays from the start', async () => {
  await scrollTo(0);
  expect(measure).not.toHaveBeenCalled();

  await play();
  await act(() => video().onEnd());
  expect(video().paused).toBe(true);
  await play();
  expect([video().paused, seeks]).toEqual([false, [0]]);
});
