import { EmptyView } from '@/components/lists/EmptyView';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

export const NoModuleFound = () => (
  <EmptyView
    isSVG
    icon={IllustrationNames.emptySearchRevamp}
    width={40}
    height={40}
    text={CurrentLanguage.stringTemplateParser(texts().common.emptyView.noResultFound)}
    descriptionText={texts().learningContent.searchAnotherWord}
  />
);
