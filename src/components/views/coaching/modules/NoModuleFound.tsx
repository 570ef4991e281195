import { EmptyView } from '@/components/lists/EmptyView';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

export const NoModuleFound = () => (
  <EmptyView
    isSVG
    icon={IllustrationNames.emptySearchRevamp}
    width={40}
    height={40}
    text={texts().common.emptyView.noResultFound}
    descriptionText={texts().learningContent.searchAnotherWord}
  />
);
