import type { Entry } from './Entry';

/** What each qualifier looks at. Its value runs up to the next one: "skill:Working Safely type:classroom". */
const qualifiers: Record<string, (entry: Entry) => string[]> = {
  tag: ({ tags, hiddenTags }) => [...tags, ...hiddenTags],
  skill: ({ skills }) => skills.map(({ name }) => name),
  program: ({ skills }) => skills.map(({ programName }) => programName),
  module: ({ name }) => [name],
  type: ({ typeName }) => [typeName],
  partner: ({ provider }) => [provider],
};

const QUALIFIER = new RegExp(`\\b(${Object.keys(qualifiers).join('|')}):`, 'i');

/** Case, Latin accents and punctuation don't count. */
const wordsOf = (text: string): string[] =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** A word may be unfinished, or a plural. */
function hasWord(place: string[], word: string) {
  const stem = word.replace(/(?<=...)s$/, '');
  return place.some((each) => each.startsWith(stem));
}

export function hasWords(text: string, wanted: string) {
  const place = wordsOf(text);
  const words = wordsOf(wanted);
  return words.length > 0 && words.every((word) => hasWord(place, word));
}

/** Where a word may stand, the weightiest place first. */
const placesOf = (entry: Entry) => [
  entry.name,
  [...entry.tags, ...entry.skills.flatMap((skill) => [skill.name, skill.programName]), entry.provider].join(),
  entry.description,
  entry.activityNames.join(),
];

/** 0 unless every word stands somewhere. */
function relevanceOf(entry: Entry, words: string[]) {
  const places = placesOf(entry).map(wordsOf);
  const ranks = words.map((word) => places.findIndex((place) => hasWord(place, word)));
  return ranks.includes(-1) ? 0 : ranks.reduce((sum, rank) => sum + places.length - rank, 0);
}

/** The entries that a search text finds, the most relevant first. An empty text finds all. */
export function findEntries<Found extends Entry>(entries: Found[], text: string) {
  const [plain = '', ...pairs] = text.split(QUALIFIER);
  const qualified = entries.filter((entry) =>
    pairs.every(
      (name, index) =>
        index % 2 || qualifiers[name.toLowerCase()]!(entry).some((each) => hasWords(each, pairs[index + 1]!)),
    ),
  );
  if (!plain.trim()) return qualified;

  const words = wordsOf(plain);
  return qualified
    .map((entry) => ({ entry, relevance: relevanceOf(entry, words) }))
    .filter(({ relevance }) => relevance > 0)
    .sort((a, b) => b.relevance - a.relevance)
    .map(({ entry }) => entry);
}

/** The activity that explains a hit whose own name doesn't. */
export const matchedActivityOf = ({ name, activityNames }: Entry, text: string) =>
  hasWords(name, text) ? undefined : activityNames.find((activityName) => hasWords(activityName, text));
