import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { withSecureWindow } from '@/components/secureWindow/withSecureWindow';
import { RouteNames } from '@/core/tables/routeNames';
import type { TabProps } from '@/navigation/slots';

import { type BuzzListProps, BuzzListView } from './BuzzListView';

/** The organisation's feed, as a tab. */
export const BuzzFeedTab = withSecureWindow(function FeedTab(props: Omit<BuzzListProps, 'isInBuzzList'>) {
  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN}>
      <BuzzListView {...props} isInBuzzList />
    </AppView>
  );
}, RouteNames.BUZZ_TAB_TRIGGER);

export function BuzzTabItem({ navigation, route }: TabProps<'BuzzTabTrigger'>) {
  return (
    <BuzzFeedTab
      navigation={navigation}
      canScrollToTop={route.params?.canScrollToTop}
      onScrollToTop={() => navigation.setParams({ canScrollToTop: false })}
    />
  );
}
