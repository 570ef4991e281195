import { useNavigation } from '@react-navigation/native';

import { replaceWith } from '@/core/navigateTo';
import { EventBus } from '@/core/state/EventBus';
import { logOut } from '@/core/state/sessionActions';
import { useAppDispatch } from '@/core/state/storeHooks';
import { RouteNames } from '@/core/tables/routeNames';
import type { LoginViewParams } from '@/core/tables/routeParams';
import { UserSessionKeeper } from '@/core/user/UserSessionKeeper';
import { LiveSessionManager } from '@/models/live/LiveSessionManager';

/** Gives the function that forgets the signed-in user and shows the sign-in form. It tells no server. */
export function useLeaveSession() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  return (params?: LoginViewParams) => {
    LiveSessionManager.stop();
    EventBus.fire('liveClass:hidePondrelIcon');
    UserSessionKeeper.setUserLoggedInStatus(false);
    dispatch(logOut());
    replaceWith(navigation, RouteNames.LOGIN_VIEW, params);
  };
}
