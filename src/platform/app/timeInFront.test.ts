import { setAppState } from '@test/platform/app/appState';

import { timeInFront } from './timeInFront';

test('a night in the pocket takes no time, also for whoever first asks as the app has just been left', () => {
  jest.useFakeTimers();
  setAppState('background');
  const before = timeInFront();
  jest.advanceTimersByTime(30_000_000);
  setAppState('active');
  jest.advanceTimersByTime(2000);
  expect(timeInFront() - before).toBe(2000);
});
