import { useState } from 'react';

import { Specimen } from '@/components/gallery/Specimen';
import { AppText } from '@/components/text/AppText';

import { AppSearchBar } from './AppSearchBar';

const placeholderText = 'Search for modules, articles and videos';

export function SearchGallery() {
  const [searches, setSearches] = useState<string[]>([]);

  return (
    <>
      <Specimen title="Searches after a pause, or on the search key">
        <AppSearchBar
          value=""
          placeholderText="Search"
          showLoadingMask
          onSubmit={(text) => setSearches([...searches, text])}
        />
        <AppText>{`Searched for: ${searches.join(', ') || 'nothing yet'}`}</AppText>
      </Specimen>
      <Specimen title="A long text; without a clear button">
        <AppSearchBar
          value="Arbeitsschutzunterweisung für Führungskräfte im Außendienst"
          placeholderText="Search"
        />
        <AppSearchBar value="" placeholderText={placeholderText} showClearButton={false} />
      </Specimen>
      <Specimen title="Clear in the search glyph's place: empty, filled, with a microphone">
        <AppSearchBar value="" placeholderText={placeholderText} useSamePlaceForClearAndSearch />
        <AppSearchBar value="safety" placeholderText={placeholderText} useSamePlaceForClearAndSearch />
        <AppSearchBar
          value=""
          placeholderText={placeholderText}
          useSamePlaceForClearAndSearch
          showSearchIcon={false}
          enableAudioSearch
          handleRecordIconPress={() => setSearches([...searches, 'a spoken word'])}
        />
      </Specimen>
      <Specimen title="Not editable">
        <AppSearchBar
          value=""
          placeholderText="What would you like to learn today?"
          editable={false}
          showClearButton={false}
        />
      </Specimen>
    </>
  );
}
