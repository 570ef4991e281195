import { readdirSync } from 'node:fs';
import { basename, resolve } from 'node:path';

import type { Stop } from './Stop';

const ENDING = '.stops.ts';

export interface FiledStop extends Stop {
  /** The name of its file: "home" for `home.stops.ts`. */
  group: string;
}

/** The stops of the named files, or of all. */
export function readStops(groups: string[] = []): FiledStop[] {
  const files = readdirSync('e2e', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith(ENDING))
    .sort()
    .map((file) => ({ group: basename(file, ENDING), path: resolve('e2e', file) }));

  const known = files.map(({ group }) => group);
  const unknown = groups.find((group) => !known.includes(group));
  if (unknown) throw new Error(`There are no stops "${unknown}". Choose from ${known.join(', ')}.`);

  return files
    .filter(({ group }) => !groups.length || groups.includes(group))
    .flatMap(({ group, path }) => (require(path).stops as Stop[]).map((stop) => ({ ...stop, group })));
}
