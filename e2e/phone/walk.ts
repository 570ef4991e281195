// npm run walk: the stops on simulated phones, with good answers and with bad ones, and random use. "-- --help" lists the options.
import { writeFileSync } from 'node:fs';

import type { FiledStop } from '../stops/readStops';
import { makeBadAnswers } from './walk/badAnswers';
import { printStorm } from './storm/printStorm';
import { STORM } from './storm/seeds';
import { buildBundle, bundleFile, compileBundle } from './walk/bundles';
import { readOptions, type WalkOptions } from './walk/options';
import { printStop, type Made } from './walk/printStop';
import type { Visit } from './walk/Visit';
import { needsVisit, SLOTS, stopForSlot } from './walk/walkedStops';
import { WorkerPool } from './walk/WorkerPool';

const makeVisits = (pool: WorkerPool, visits: Visit[]): Promise<Made[]> =>
  Promise.all(visits.map(async (visit) => ({ ...visit, ...(await pool.run(visit)) })));

async function withGoodAnswers(pool: WorkerPool, { platforms }: WalkOptions, stop: FiledStop) {
  const { group, name } = stop;
  const modes = ['English', 'Arabic'] as const;
  const visits = await makeVisits(
    pool,
    (stop.platform ? [stop.platform] : platforms).flatMap((platform) =>
      modes.map((mode) => ({ group, name, platform, mode })),
    ),
  );
  const first = visits[0]!;
  if (group === SLOTS && (first.faults.length || !first.usedSlots.includes(name)))
    first.faults.unshift("no stop reaches this, and the walk can't open it by itself: write one");
  return visits;
}

async function walkStops(pool: WorkerPool, options: WalkOptions, stops: FiledStop[]) {
  const badAnswersFor = makeBadAnswers();
  const walked = await Promise.all(stops.map((stop) => withGoodAnswers(pool, options, stop)));

  return Promise.all(
    stops.map(async (stop, at) => {
      // What the app does with an answer is the same on both platforms, so one of them is enough.
      const { group, name, platform, isSignedIn, requests } = walked[at]![0]!;
      const visit = { group, name, platform, staysSignedIn: stop.user !== null && isSignedIn };
      const modes = options.good ? [] : badAnswersFor(stop, requests);
      const visits = [
        ...walked[at]!,
        ...(await makeVisits(
          pool,
          modes.map((mode) => ({ ...visit, mode })),
        )),
      ];
      printStop(visits, options.verbose);
      return visits;
    }),
  );
}

const meetStorms = (pool: WorkerPool, { platforms, seeds, verbose }: WalkOptions) =>
  Promise.all(
    seeds.map(async (seed) => {
      const storm = { group: STORM, name: `${seed}`, platform: platforms[0]!, mode: 'English' } as const;
      const visits = await makeVisits(pool, [storm]);
      printStorm(visits[0]!, verbose);
      return visits;
    }),
  );

function slotsLeftOut(visits: Made[], { platforms }: WalkOptions) {
  const used = new Set(visits.flatMap(({ usedSlots }) => usedSlots));
  const filled = new Set(visits.flatMap(({ filledSlots }) => filledSlots));
  return [...filled].filter((slot) => needsVisit(slot, platforms) && !used.has(slot));
}

async function walk(options: WalkOptions) {
  const { platforms, report } = options;
  if (!options.built) await Promise.all(platforms.map(buildBundle));
  // Here, so that a missing bundle is said once.
  platforms.forEach(bundleFile);

  const pool = new WorkerPool(options.workers);
  const [storms, walked] = await Promise.all([
    // They take longest.
    meetStorms(pool, options),
    walkStops(pool, options, options.stops),
    ...(report ? platforms.map(compileBundle) : []),
  ]);
  if (options.isWhole)
    walked.push(...(await walkStops(pool, options, slotsLeftOut(walked.flat(), options).map(stopForSlot))));
  pool.close();
  walked.push(...storms);

  const failed = walked.filter((visits) => visits.some(({ faults }) => faults.length)).length;
  const passed = walked.length - failed;
  console.log(`${passed} passed, ${failed} failed (${walked.flat().length} visits)`);
  if (report) writeFileSync(report, JSON.stringify({ passed, failed }));
  return failed === 0;
}

async function main() {
  try {
    process.exit((await walk(readOptions(process.argv.slice(2)))) ? 0 : 1);
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}

main();
