/** The name of the storms among the groups of stops. */
export const STORM = 'storm';

/**
 * On these, an app loses work that forgets what it couldn't send, drops what was refused only on the way, or lets one
 * write that the server can't process hold up the others.
 */
export const USUAL_SEEDS = [2, 3, 10, 12, 14, 16, 32, 48];

/** As "7" or "100-160". */
export function readSeeds(range: string) {
  const [first = NaN, last = first] = range.split('-').map(Number);
  if (!(first <= last)) throw new Error(`"${range}" is no seed and no range of seeds.`);
  return Array.from({ length: last - first + 1 }, (_, at) => first + at);
}
