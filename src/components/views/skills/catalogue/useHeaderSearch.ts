import { useState } from 'react';

import { CurrentLanguage } from '@/language/CurrentLanguage';
import { useHeader } from '@/navigation/useHeader';

/** Gives a full-screen list the search in its header, and returns what the learner has typed there. */
export function useHeaderSearch(placeholder: string, title?: string) {
  const [searchText, setSearchText] = useState('');
  useHeader<'MaxedSingleWidgetView'>({
    title,
    enableSearch: true,
    searchText: '',
    placeholderText: CurrentLanguage.stringTemplateParser(placeholder),
    onChangeText: setSearchText,
    clearSearch: () => setSearchText(''),
  });
  return searchText;
}
