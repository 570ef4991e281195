import { act, renderHook } from '@testing-library/react-native';
import { sounds } from '@test/platform/audio/openSound';

import { useSound } from './useSound';

const load = (options: Parameters<typeof useSound>[1] = {}) =>
  renderHook((source: string | undefined) => useSound(source, options), { initialProps: 'a.mp3' });

beforeEach(() => void (sounds.length = 0));

test('it follows the playing, keeps its place in a pause, and is back at the start after the end', async () => {
  const onEnd = jest.fn();
  const { result } = await load({ followsTime: true, rate: 1.5, onEnd });
  const sound = sounds[0]!;
  await act(() => sound.onLoad(12));
  await act(() => result.current.play());
  await act(() => sound.onProgress(3));
  await act(() => sound.onInterrupted());
  expect(result.current).toMatchObject({ status: 'ready', isPlaying: false, duration: 12, currentTime: 3 });

  await act(() => result.current.seek(11));
  await act(() => result.current.play());
  expect(sound).toMatchObject({ isPlaying: true, position: 11, rate: 1.5 });
  await act(() => sound.onEnd());
  expect(sound).toMatchObject({ isPlaying: false, position: 0 });
  expect(result.current).toMatchObject({ isPlaying: false, currentTime: 0 });
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a failed sound is let go and plays no more; another source starts afresh and goes with its owner', async () => {
  const { result, rerender, unmount } = await load({ autoPlay: true });
  await act(() => sounds[0]!.onError());
  await act(() => result.current.play());
  expect(result.current).toMatchObject({ status: 'failed', isPlaying: false });
  expect(sounds[0]).toMatchObject({ isClosed: true, isPlaying: false });

  await rerender('b.mp3');
  expect(result.current).toMatchObject({ status: 'loading', isPlaying: true });
  await unmount();
  expect(sounds[1]).toMatchObject({ source: 'b.mp3', isClosed: true });
});
