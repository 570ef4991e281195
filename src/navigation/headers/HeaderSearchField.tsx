import { useState } from 'react';

import { AppSearchBar } from '@/components/search/AppSearchBar';
import { texts } from '@/language/texts';

import type { SearchableParams } from './HeaderParams';

const plain = (text: string) => text.trim().toLowerCase();

/**
 * What is typed comes back as `searchText` some letters late, and must not overwrite the field. Only a text that
 * the user hasn't typed is the screen's own wish, and is shown.
 */
export function HeaderSearchField({ params, onClose }: { params: SearchableParams; onClose: () => void }) {
  const { searchText = '', placeholderText, triggerAutomaticSearch, onChangeText, onSubmit } = params;
  const [typed, setTyped] = useState<string[]>([]);
  const [showsScreensText, setShowsScreensText] = useState(true);
  const [knownText, setKnownText] = useState(searchText);
  if (searchText !== knownText) {
    setKnownText(searchText);
    if (!typed.includes(plain(searchText))) setShowsScreensText(true);
  }

  const telling = (listener?: (text: string) => void) => (text: string) => {
    setTyped((earlier) => [...earlier, plain(text)]);
    listener?.(text);
  };

  return (
    <AppSearchBar
      value={searchText}
      updateSearchText={showsScreensText}
      disableUpdateSearchText={() => setShowsScreensText(false)}
      placeholderText={placeholderText || texts().header.search}
      focusOnMount={!triggerAutomaticSearch}
      useSamePlaceForClearAndSearch
      enableCloseIcon
      showSearchIcon={false}
      showLoadingMask={!!onSubmit}
      onChangeText={telling(onChangeText)}
      // A list that filters while its user types hears of no short text, such as the name "Li", until the search key.
      onSubmit={telling(onSubmit ?? onChangeText)}
      onClear={onClose}
    />
  );
}
