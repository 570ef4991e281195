import { setAppState } from '@test/platform/app/appState';
import { renderHook } from '@testing-library/react-native';

import { EventBus } from '@/core/state/EventBus';

import { useNewDay } from './useNewDay';

afterEach(() => jest.useRealTimers());

test('the first return on another day reloads what is due', async () => {
  jest.useFakeTimers({ now: new Date(2026, 0, 31, 18) });
  const refresh = jest.fn();
  const unbind = EventBus.bind('refreshTodo', refresh);
  await renderHook(useNewDay);
  function returnOn(day: Date) {
    setAppState('background');
    jest.setSystemTime(day);
    setAppState('active');
    return refresh.mock.calls.length;
  }

  expect(returnOn(new Date(2026, 0, 31, 23, 59))).toBe(0);
  expect(returnOn(new Date(2026, 1, 1, 7))).toBe(1);
  expect(returnOn(new Date(2026, 1, 1, 9))).toBe(1);
  unbind();
});
