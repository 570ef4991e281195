import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';

/** Recommendations are made from these. */
export function noteSearch({ searches }: Records, { userId }: User, text: string) {
  if (text.trim()) searches.unshift({ userId, text });
}

/** The last three, the newest first. */
export function recentSearches({ searches }: Records, user: User) {
  const texts = searches.filter(({ userId }) => userId === user.userId).map(({ text }) => text);
  return [...new Set(texts)].slice(0, 3);
}
