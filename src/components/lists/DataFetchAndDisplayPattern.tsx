import type { ReactNode } from 'react';

import { AppLoader } from '@/components/motion/AppLoader';
import { texts } from '@/language/texts';

import { EmptyView } from './EmptyView';
import { FailedView } from './FailedView';
import type { LoadFailure } from './loadFailure';
import { LoadingState } from './LoadingState';

export interface StateViews {
  /** A spinner by default. Lists and widgets show a `WidgetPlaceholder`. */
  showFetchingMessage?: () => ReactNode;
  showEmptyData?: () => ReactNode;
  showFailedMessage?: () => ReactNode;
  showOfflineNotAvailableMessage?: () => ReactNode;
}

interface Props extends StateViews {
  loadingState: LoadingState;
  /** Chooses the words of the failed view. */
  failure?: LoadFailure;
  /** Gives the failed and the offline view their "Try Again". */
  onRetry?: () => void;
  showData: () => ReactNode;
}

/** Shows the one view that belongs to the state, wrapped in nothing. */
export function DataFetchAndDisplayPattern({
  loadingState,
  failure,
  onRetry,
  showData,
  showFetchingMessage = () => <AppLoader />,
  showEmptyData = () => <EmptyView />,
  showFailedMessage = () => <FailedView failure={failure} onRetry={onRetry} />,
  showOfflineNotAvailableMessage = () =>
    onRetry ? (
      <FailedView failure="offline" onRetry={onRetry} />
    ) : (
      <EmptyView text={texts().loadingMask.offlineNotAvailable} />
    ),
}: Props): ReactNode {
  switch (loadingState) {
    case LoadingState.FETCHING:
      return showFetchingMessage();
    case LoadingState.FETCHED_BUT_EMPTY:
      return showEmptyData();
    case LoadingState.FETCHED_AND_AVAILABLE:
      return showData();
    case LoadingState.OFFLINE_NOT_AVAILABLE:
      return showOfflineNotAvailableMessage();
    case LoadingState.FAILED:
      return showFailedMessage();
  }
}
