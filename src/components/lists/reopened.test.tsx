import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';

import { EventBus } from '@/core/state/EventBus';

import { Reopenable, useOnReopened } from './reopened';

test('of a screen with tabs, the page in front is read anew at once, and another as soon as it is opened', () => {
  let isInFront = true;
  let open = () => {};
  const page = {
    isFocused: () => isInFront,
    addListener: (_: 'focus', listener: () => void) => {
      open = listener;
      return () => {};
    },
  } as never;
  const renew = jest.fn();
  renderHook(() => useOnReopened(renew), {
    wrapper: ({ children }) => (
      <Reopenable route="TeamView">
        <NavigationContext value={page}>{children}</NavigationContext>
      </Reopenable>
    ),
  });
  const reopen = () => act(() => EventBus.fire('screenReopened', 'TeamView'));

  reopen();
  expect(renew).toHaveBeenCalledTimes(1);
  isInFront = false;
  reopen();
  expect(renew).toHaveBeenCalledTimes(1);
  isInFront = true;
  for (let visit = 0; visit < 2; visit++) open();
  expect(renew).toHaveBeenCalledTimes(2);
});
