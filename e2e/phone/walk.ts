// npm run walk: the stops on simulated phones, with good answers and with bad ones. "-- --help" lists the options.
import { writeFileSync } from 'node:fs';

import type { FiledStop } from '../stops/readStops';
import { BAD_ANSWERS, type BadAnswer } from './device/Network';
import { buildBundle, bundleFile, compileBundle } from './walk/bundles';
import { readOptions, type WalkOptions } from './walk/options';
import { printStop, type Made } from './walk/printStop';
import type { Visit } from './walk/Visit';
import { needsVisit, SLOTS, stopForSlot } from './walk/walkedStops';
import { WorkerPool } from './walk/WorkerPool';

async function walkStop(pool: WorkerPool, options: WalkOptions, stop: FiledStop): Promise<Made[]> {
  const { group, name } = stop;
  const make = async (visit: Visit): Promise<Made> => ({ ...visit, ...(await pool.run(visit)) });

  const visits = await Promise.all(
    options.platforms.flatMap((platform) =>
      (['English', 'Arabic'] as const).map((mode) => make({ group, name, platform, mode })),
    ),
  );
  const first = visits[0]!;
  if (group === SLOTS && (first.faults.length || !first.usedSlots.includes(name)))
    first.faults.unshift("no stop reaches this, and the walk can't open it by itself: write one");

  // What the app does with an answer is the same on both platforms, so one of them is enough.
  if (!options.good && first.requests > 0) {
    const visit = {
      group,
      name,
      platform: first.platform,
      staysSignedIn: stop.user !== null && first.isSignedIn,
    };
    const modes = Object.keys(BAD_ANSWERS) as BadAnswer[];
    visits.push(...(await Promise.all(modes.map((mode) => make({ ...visit, mode })))));
  }
  printStop(visits, options.verbose);
  return visits;
}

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
  const walkAll = (stops: FiledStop[]) => Promise.all(stops.map((stop) => walkStop(pool, options, stop)));
  const [walked] = await Promise.all([
    walkAll(options.stops),
    ...(report ? platforms.map(compileBundle) : []),
  ]);
  if (options.isWhole) walked.push(...(await walkAll(slotsLeftOut(walked.flat(), options).map(stopForSlot))));
  pool.close();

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
