import { EmptyView } from './EmptyView';
import { failureText, type LoadFailure } from './loadFailure';

interface Props {
  failure?: LoadFailure;
  onRetry?: () => void;
}

/** Says why nothing came, and offers to ask again. */
export function FailedView({ failure = 'broken', onRetry }: Props) {
  return (
    <EmptyView
      isSVG
      text={failureText(failure)}
      showRetryButton={Boolean(onRetry)}
      onPressRetryButton={onRetry}
    />
  );
}
