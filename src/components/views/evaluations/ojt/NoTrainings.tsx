import { EmptyView } from '@/components/lists/EmptyView';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

export function NoTrainings({ isHistory }: { isHistory?: boolean }) {
  const { ojtHistoryEmptyText, ojtEmptyText } = texts().ojt;
  return (
    <EmptyView
      isSVG
      icon={IllustrationNames.ojtEmptyView}
      text={isHistory ? ojtHistoryEmptyText : ojtEmptyText}
    />
  );
}
