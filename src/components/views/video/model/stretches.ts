import { isObject } from '@/core/base/json';

/** A piece of the media that was played without a break, in milliseconds. */
export interface Stretch {
  start: number;
  end: number;
}

/** Positions are known only twice a second, so a shorter gap than this is none. */
export const LEAST_GAP_MS = 1000;

const isStretch = (value: unknown): value is Stretch =>
  isObject(value) && Number.isFinite(value.start) && Number.isFinite(value.end);

/** The stretches of one saved visit, in the order of watching. A record of another form has none. */
export const stretchesIn = (record: unknown): Stretch[] =>
  Array.isArray(record) && record.every(isStretch)
    ? record.filter(({ start, end }) => start >= 0 && end > start)
    : [];

/** Ascending, apart from each other, and within the media's length where that is known. */
export function mergeStretches(stretches: Stretch[], length: number): Stretch[] {
  const merged: Stretch[] = [];
  for (const stretch of [...stretches].sort((a, b) => a.start - b.start)) {
    const end = Math.min(stretch.end, length || Infinity);
    if (end <= stretch.start) continue;
    const last = merged.at(-1);
    if (last && stretch.start - last.end < LEAST_GAP_MS) last.end = Math.max(last.end, end);
    else merged.push({ start: stretch.start, end });
  }
  return merged;
}

export const totalOf = (stretches: Stretch[]) =>
  stretches.reduce((sum, { start, end }) => sum + end - start, 0);
