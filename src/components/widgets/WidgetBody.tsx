import type { ReactNode } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { failureText } from '@/components/lists/loadFailure';
import { LoadingState } from '@/components/lists/LoadingState';
import type { FetchStatus } from '@/components/lists/useLoader';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';

import { WidgetMessage } from './WidgetMessage';

interface Props {
  /** Chooses the skeleton. */
  widgetKey: string;
  status: FetchStatus;
  /** For a widget that stays when it has nothing; as a rule a `WidgetMessage`. */
  whenEmpty?: ReactNode;
  children: ReactNode;
}

/** What stands under a widget's header: its skeleton, its content, or why nothing came and "Try Again". */
export function WidgetBody({ widgetKey, status, whenEmpty, children }: Props) {
  const showFailure = () => (
    <WidgetMessage text={failureText(status.failure ?? 'broken')} onRetry={status.reload} />
  );
  return (
    <DataFetchAndDisplayPattern
      loadingState={status.loadingState}
      showFetchingMessage={() => <WidgetPlaceholder widgetKey={widgetKey} />}
      showData={() => children}
      showEmptyData={() => whenEmpty}
      showFailedMessage={showFailure}
      showOfflineNotAvailableMessage={showFailure}
    />
  );
}

/** For a widget that the learner won't miss: it hides when its answer is empty or didn't come. */
export const hasNothingToShow = ({ loadingState }: FetchStatus) =>
  loadingState !== LoadingState.FETCHING && loadingState !== LoadingState.FETCHED_AND_AVAILABLE;
