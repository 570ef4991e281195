import { SeekWatch } from './SeekWatch';

test('only the latest seek is reported, once the player is near it, and as its target', () => {
  jest.useFakeTimers();
  let position = 40;
  const player = Object.defineProperty({ currentTime: 0 }, 'currentTime', { get: () => position, set() {} });
  const watch = new SeekWatch(player);
  const arrived: number[] = [];
  watch.listen((seconds) => arrived.push(seconds));

  watch.seek(20);
  watch.seek(0);
  position = 20;
  jest.advanceTimersByTime(1000);
  expect([watch.isSeeking, arrived]).toEqual([true, []]);
  position = 0.2;
  jest.advanceTimersByTime(1000);
  expect([watch.isSeeking, arrived]).toEqual([false, [0]]);

  // It must not wait for good, nor claim a place at which the player isn't.
  watch.seek(50);
  jest.advanceTimersByTime(10_000);
  jest.useRealTimers();
  expect(arrived).toEqual([0, 0.2]);
});
