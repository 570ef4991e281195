import { TagView } from '@/components/labels/TagView';
import { texts } from '@/language/texts';
import { ContentCollection } from '@/models/collection/ContentCollection';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function CollectionProgressTag({ status }: { status?: number | null }) {
  const [text, backgroundColor, color] = lookOf(status);
  return <TagView text={text} ctrStyle={{ backgroundColor, paddingVertical: 3 }} textStyle={{ color }} />;
}

function lookOf(status?: number | null) {
  const { Theme } = CurrentTheme;
  const { common, module } = texts();
  switch (status) {
    case ContentCollection.Status.COMPLETED:
      return [common.completedText, Theme.COMPLETED_TAG, Theme.COMPLETED_TEXT] as const;
    case ContentCollection.Status.IN_PROGRESS:
      return [module.inProgress, Theme.IN_PROGRESS_TAG, Theme.IN_PROGRESS_TEXT] as const;
    default:
      return [module.notStartedText, Theme.NOT_STARTED_TAG, Theme.BLACK] as const;
  }
}
