import { inDays } from '../records/dates';
import { refuse } from '../server/failures';
import { membersOf } from '../server/parsed';
import type { Entry } from './Entry';

export interface Option {
  label: string;
  value: string | number;
}

export interface Facet {
  fieldName: string;
  titleKey?: string;
  label?: string;
  optionsOf: (entry: Entry) => Option[];
  /** The options in their own order. Without it the commonest come first. */
  scale?: Option[];
}

/** An entry passes with any one of these values. */
interface Selection {
  facet: Facet;
  values: unknown[];
}

export const named = (label: string, value: Option['value'] = label): Option => ({ label, value });

const lengths = [
  { ...named('Up to 10 minutes', '0-10'), minutes: 10 },
  { ...named('10 to 30 minutes', '10-30'), minutes: 30 },
  { ...named('30 minutes to 2 hours', '30-120'), minutes: 120 },
  { ...named('Over 2 hours', '120-'), minutes: Infinity },
];

export const byLength = {
  scale: lengths,
  optionsOf: ({ seconds }: Entry) => lengths.filter(({ minutes }) => seconds <= 60 * minutes).slice(0, 1),
};

// Not in the order of the alphabet, so that a sheet that sorts them shows.
const ages = [
  { ...named('Past month', 'now-1M'), days: 30 },
  { ...named('Past 4 months', 'now-4M'), days: 120 },
  { ...named('Past year', 'now-1y'), days: 365 },
];

export const byAge = {
  scale: ages,
  optionsOf: ({ publishedOn }: Entry) => ages.filter(({ days }) => publishedOn >= inDays(-days)),
};

/** A request's `filters`. `isOption` says what this search wants of an option beside its value. */
export const selectionsOf = (
  facets: Facet[],
  filters: unknown[],
  isOption: (option: Record<string, unknown>) => boolean,
): Selection[] =>
  filters.map(membersOf).map(({ fieldName, options }) => {
    const facet =
      facets.find((each) => each.fieldName === fieldName) ??
      refuse(400, `filters: there is no facet "${String(fieldName)}".`);
    const chosen = Array.isArray(options) ? options.map(membersOf) : [];
    if (!chosen.length || !chosen.every((option) => option.value !== undefined && isOption(option)))
      refuse(400, `filters: the options of "${facet.fieldName}" are missing or wrong.`);
    return { facet, values: chosen.map(({ value }) => value) };
  });

export const narrowed = <Found extends Entry>(entries: Found[], selections: Selection[]) =>
  entries.filter((entry) =>
    selections.every(({ facet, values }) =>
      facet.optionsOf(entry).some(({ value }) => values.includes(value)),
    ),
  );

/** A facet is counted under the others' selections only: a tick leaves its neighbours to be ticked too. */
export const facetsAnswer = (facets: Facet[], entries: Entry[], selections: Selection[]) =>
  facets.map((facet) => {
    const { optionsOf, scale, ...heading } = facet;
    const others = selections.filter((selection) => selection.facet !== facet);
    const counted = new Map<Option['value'], Option & { count: number }>();
    for (const { label, value } of narrowed(entries, others).flatMap(optionsOf))
      counted.set(value, { label, value, count: (counted.get(value)?.count ?? 0) + 1 });

    const options = scale
      ? scale.flatMap(({ value }) => counted.get(value) ?? [])
      : [...counted.values()].sort((a, b) => b.count - a.count);
    return { ...heading, options };
  });
