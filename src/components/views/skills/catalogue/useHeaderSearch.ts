import { useState } from 'react';

import { useHeader } from '@/navigation/useHeader';

/** Gives a full-screen list the search in its header, and returns what the learner has typed there. */
export function useHeaderSearch(placeholderText: string, title?: string) {
  const [searchText, setSearchText] = useState('');
  useHeader<'MaxedSingleWidgetView'>({
    title,
    enableSearch: true,
    searchText: '',
    placeholderText,
    onChangeText: setSearchText,
    clearSearch: () => setSearchText(''),
  });
  return searchText;
}
