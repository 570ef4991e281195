import { AppConfig } from '@/core/AppConfig';
import { parseList } from '@/core/base/json';
import { LocalStorage } from '@/core/storage/LocalStorage';

const MOST_RECENT_SEARCHES = 10;

const plain = (text: string) => text.trim().toLowerCase();

/** The newer searches first. Of two that differ only in case or blanks, the newer spelling stays. */
export function mergeSearches(newer: readonly string[], older: readonly string[]) {
  const known = new Set(newer.map(plain));
  return [...newer, ...older.filter((text) => !known.has(plain(text)))].slice(0, MOST_RECENT_SEARCHES);
}

/** All of them, if none contains the text. */
export function searchesContaining(searches: string[], typed: string) {
  const matches = searches.filter((text) => plain(text).includes(plain(typed)));
  return matches.length > 0 ? matches : searches;
}

/** The list of the user who is signed in now, even if it is written after they have left. */
export function recentSearchStore() {
  const user = AppConfig.getAppUser();
  const key = `${LocalStorage.keys.searchHistory}-${user?.userId}-${user?.dbPointer}`;
  return {
    read: async () =>
      parseList(await LocalStorage.getReadableItem(key)).filter((text) => typeof text === 'string'),
    write: (searches: string[]) => LocalStorage.setItem(key, JSON.stringify(searches)),
  };
}
