import { useNavigation } from '@react-navigation/native';

import { EmptyView } from '@/components/lists/EmptyView';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { useLeaveSession } from './useLeaveSession';

/** What a route or a tab shows that no feature of this build fills. */
export function NotAvailableView() {
  const navigation = useNavigation();
  const leaveSession = useLeaveSession();

  return (
    <EmptyView
      icon={IllustrationNames.emptyIltBatches}
      text={texts().activity.notAvailable}
      showRetryButton
      buttonTitle={texts().login.goBack}
      onPressRetryButton={() => (navigation.canGoBack() ? navigation.goBack() : leaveSession())}
    />
  );
}
