import { EmptyView } from '@/components/lists/EmptyView';
import { TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';

export function PlayerFailedView({ onRetry }: { onRetry: () => void }) {
  return (
    <EmptyView
      isSVG
      showRetryButton
      text={texts().common.emptyView.sorryWeAreLost}
      textType={TextType.SEMIBOLD}
      onPressRetryButton={onRetry}
    />
  );
}
