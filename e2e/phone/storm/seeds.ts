/** The name of the storms among the groups of stops. */
export const STORM = 'storm';

/**
 * On these, each of the faults below shows at least twice. Another order of requests in the app makes other storms of
 * them: should one find nothing any more, look for new seeds with the fault put back.
 *
 * - Work is forgotten that couldn't be sent, or was refused only on the way.
 * - Each sign-in ends at once while one service refuses tokens, or nothing arrives while one service is away.
 * - One save that the server can't process holds up the next visit's.
 * - A quiz is graded with an older choice.
 * - A lesson that was left, but stayed open, is completed on the phone alone.
 * - Work goes out under the token of whoever signs in next.
 */
export const USUAL_SEEDS = [1, 7, 15, 31, 34, 37, 60, 74];

/** As "7" or "100-160". */
export function readSeeds(range: string) {
  const [first = NaN, last = first] = range.split('-').map(Number);
  if (!(first <= last)) throw new Error(`"${range}" is no seed and no range of seeds.`);
  return Array.from({ length: last - first + 1 }, (_, at) => first + at);
}
