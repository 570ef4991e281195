import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { replaceWith } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { RouteNames } from '@/core/tables/routeNames';

import { ExitPrompt } from './host/ExitPrompt';
import { UnreadCountsProvider } from './host/UnreadCountsProvider';
import { useConnection } from './host/useConnection';
import { useIncomingLinks } from './host/useIncomingLinks';
import { useKeepAlive } from './host/useKeepAlive';
import { useNewDay } from './host/useNewDay';
import { useRequestFailureAlerts } from './host/useRequestFailureAlerts';

/** The host of a signed-in session: it stays while screens come and go, and answers what concerns them all. */
export function HomeDrawerItem({ children }: PropsWithChildren) {
  const navigation = useNavigation();

  useRequestFailureAlerts();
  useConnection();
  useIncomingLinks();
  useKeepAlive();
  useNewDay();
  useBusEvent('ajax:locationError', (failure) =>
    replaceWith(navigation, RouteNames.GEO_FENCING_VIEW, failure),
  );

  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN}>
      <ExitPrompt />
      <UnreadCountsProvider>{children}</UnreadCountsProvider>
    </AppView>
  );
}
