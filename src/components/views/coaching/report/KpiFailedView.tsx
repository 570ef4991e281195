import { EmptyView } from '@/components/lists/EmptyView';
import { texts } from '@/language/texts';

export const KpiFailedView = ({ onRetry }: { onRetry: () => void }) => (
  <EmptyView
    isSVG
    text={texts().metrics.alert.failedToGetKpiSummary}
    showRetryButton
    onPressRetryButton={onRetry}
  />
);
