import { EmptyView } from './EmptyView';
import { failureText, type LoadFailure } from './loadFailure';

interface Props {
  failure?: LoadFailure;
  /** What failed, in place of why. */
  text?: string;
  onRetry?: () => void;
}

/** Says why nothing came, and offers to ask again. */
export function FailedView({ failure = 'broken', text = failureText(failure), onRetry }: Props) {
  return <EmptyView isSVG text={text} showRetryButton={Boolean(onRetry)} onPressRetryButton={onRetry} />;
}
