import { parseArgs } from 'node:util';

import { mostWorkers } from '../../../scripts/workers.mjs';
import type { Platform } from '../device/Phone';
import { readSeeds, STORM, USUAL_SEEDS } from '../storm/seeds';
import { walkedStops } from './walkedStops';

const USAGE = `npm run walk -- [GROUP…]   the files of stops ("home" for home.stops.ts), "gallery" or "storm"; without any, everything
  --stop TEXT        only the stops with this in their name; may be repeated
  --seeds 100-160    other storms than the usual: each seed is another random use of the app over a bad line
  --android  --ios   only this platform
  --good             only with good answers
  --built            the bundles of the last walk
  --workers N
  --report FILE      for npm test: compiles the bundle to bytecode too, and writes the counts
  -v                 what each visit shows at its end`;

/** A worker's start costs as much as a few stops. */
const STOPS_PER_WORKER = 4;

export type WalkOptions = ReturnType<typeof readOptions>;

export function readOptions(args: string[]) {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      stop: { type: 'string', multiple: true },
      seeds: { type: 'string' },
      android: { type: 'boolean' },
      ios: { type: 'boolean' },
      good: { type: 'boolean' },
      built: { type: 'boolean' },
      workers: { type: 'string' },
      report: { type: 'string' },
      verbose: { type: 'boolean', short: 'v' },
      help: { type: 'boolean', short: 'h' },
    },
  });
  if (values.help) throw new Error(USAGE);

  const groups = values.seeds ? [...positionals, STORM] : positionals;
  const all: Platform[] = ['android', 'ios'];
  const chosen = all.filter((platform) => values[platform]);
  const stops = walkedStops(groups).filter(
    ({ name, platform }) =>
      (values.stop?.some((text) => name.toLowerCase().includes(text.toLowerCase())) ?? true) &&
      (!platform || !chosen.length || chosen.includes(platform)),
  );
  const isWhole = !groups.length && !values.stop;
  const hasStorms = isWhole || groups.includes(STORM);
  const seeds = values.seeds ? readSeeds(values.seeds) : hasStorms ? USUAL_SEEDS : [];
  if (!stops.length && !seeds.length) throw new Error('No stop has such a name.');
  const twin = stops.find((stop, at) =>
    stops.slice(0, at).some(({ group, name }) => group === stop.group && name === stop.name),
  );
  if (twin) throw new Error(`Two stops of ${twin.group} are named "${twin.name}".`);

  // Several people may walk their own stops on one machine.
  const limit = isWhole ? mostWorkers : 3;

  return {
    ...values,
    stops,
    seeds,
    isWhole,
    // Storms need only one.
    platforms: chosen.length ? chosen : all.slice(0, stops.length ? 2 : 1),
    workers: Number(
      values.workers ?? Math.min(limit, Math.ceil(stops.length / STOPS_PER_WORKER) + seeds.length),
    ),
  };
}
