import { useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';

import { AppSearchBar } from '@/components/search/AppSearchBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props<Item> {
  /** What was found for the last search; undefined while it runs. */
  results: readonly Item[] | undefined;
  labelOf: (item: Item) => string;
  keyOf: (item: Item) => number;
  placeholderText: string;
  /** Told of texts of three letters or more, and of the empty one after clearing. */
  performSearch: (text: string) => void;
  onSelection: (item: Item) => void;
  /** The text of the item that was picked is being changed. */
  onPickDropped?: () => void;
  /** The results stand below the field now. */
  onResultsShown: () => void;
  testID?: string;
}

/** A search with its results right below. The field shows what was picked until it is changed. */
export function SearchableSelectionList<Item>(props: Props<Item>) {
  const { results, labelOf, keyOf } = props;
  const [picked, setPicked] = useState<string>();
  const [searched, setSearched] = useState('');
  const [isOpen, setIsOpen] = useState(false);

  function search(text: string) {
    setSearched(text);
    setIsOpen(text !== '');
    props.performSearch(text);
  }

  function dropPick() {
    if (picked === undefined) return;
    setPicked(undefined);
    props.onPickDropped?.();
  }

  function pick(item: Item) {
    Keyboard.dismiss();
    setIsOpen(false);
    setPicked(labelOf(item));
    props.onSelection(item);
  }

  return (
    <View testID={props.testID}>
      <AppSearchBar
        value={picked ?? ''}
        updateSearchText={picked !== undefined}
        disableUpdateSearchText={dropPick}
        placeholderText={props.placeholderText}
        showClearButton={searched !== ''}
        iconColor={Theme.MYSKILLGREY}
        clearIconTintColor={Theme.MYSKILLGREY}
        containerStyle={styles.bar}
        onChangeText={search}
        onClear={dropPick}
      />
      {isOpen && results && (
        <ScrollView
          testID="searchable-flatlist"
          nestedScrollEnabled
          keyboardShouldPersistTaps="always"
          style={styles.results}
          onLayout={props.onResultsShown}
        >
          {results.map((item) => (
            <AppTouchable key={keyOf(item)} style={styles.row} onPress={() => pick(item)}>
              <ResultLabel label={labelOf(item)} />
            </AppTouchable>
          ))}
          {results.length === 0 && <AppText style={styles.nothing}>{texts().common.noResultsFound}</AppText>}
        </ScrollView>
      )}
    </View>
  );
}

/** The first word stands out. */
function ResultLabel({ label }: { label: string }) {
  const [first, ...others] = label.split(' ');
  return (
    <AppText>
      <AppText style={styles.firstWord}>{first}</AppText>
      {others.map((word) => ` ${word}`).join('')}
    </AppText>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  bar: { height: TOUCH_TARGET, borderRadius: 8 },
  results: {
    maxHeight: 200,
    marginTop: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Theme.BORDER6,
    backgroundColor: Theme.WHITE,
  },
  row: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  firstWord: { color: Theme.JOURNEY_SKILL_INFO },
  nothing: { padding: 16, color: Theme.NEUTRALCOLOR },
});
