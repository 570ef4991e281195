import { signIn } from '@test/signIn';
import { renderHook } from '@testing-library/react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';

import { useLeaveClass } from './useLeaveClass';

test('a guest whose log-out was lost can ask to leave again', () => {
  signIn({ user: { userStatus: 4 } });
  const show = jest.spyOn(AppAlert, 'show').mockReturnValue(undefined as never);
  const { result } = renderHook(() => useLeaveClass({ endLiveClass: jest.fn() }));
  result.current.confirmLeaving();
  result.current.confirmLeaving();
  expect(show).toHaveBeenCalledTimes(1);
  show.mock.lastCall![0].onNegative!();
  result.current.confirmLeaving();
  expect(show).toHaveBeenCalledTimes(2);
});
