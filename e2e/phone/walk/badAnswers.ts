import type { FiledStop } from '../../stops/readStops';
import { BAD_ANSWERS, type BadAnswer } from '../device/Network';

const ALL = Object.keys(BAD_ANSWERS) as BadAnswer[];

/**
 * Chooses the bad answers that each stop meets, given in the order of the stops. Where the same screen asks for
 * the same things, it also fails alike: there the first stop meets them all, and each further one the next in turn.
 */
export function makeBadAnswers() {
  const timesMet = new Map<string, number>();

  return ({ route, settings, link }: FiledStop, requests: string[]): BadAnswer[] => {
    if (!requests.length) return [];
    const screen = JSON.stringify([route, settings, Boolean(link), requests]);
    const times = timesMet.get(screen) ?? 0;
    timesMet.set(screen, times + 1);
    return times === 0 ? ALL : [ALL[times % ALL.length]!];
  };
}
