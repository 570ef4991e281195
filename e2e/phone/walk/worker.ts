// A process that makes the visits it is sent, one after another.
import type { FiledStop } from '../../stops/readStops';
import { startYoga } from '../device/yoga';
import { runStorm } from '../storm/runStorm';
import { STORM } from '../storm/seeds';
import { loadBundle } from './bundles';
import { makeVisit } from './makeVisit';
import { bareOutcome, type Visit } from './Visit';
import { SLOTS, stopForSlot, walkedStops } from './walkedStops';

const yogaStarted = startYoga();
const groups: Record<string, FiledStop[]> = {};

async function makeStormVisit({ name, platform }: Visit) {
  const { faults, diary } = await runStorm(Number(name), platform);
  return bareOutcome(faults, diary.join('\n'));
}

async function visitStop(visit: Visit) {
  const { group, name, platform } = visit;
  const stop =
    group === SLOTS
      ? stopForSlot(name)
      : (groups[group] ??= walkedStops([group])).find((each) => each.name === name)!;
  return makeVisit(stop, visit, loadBundle(platform));
}

process.on('message', async (visit: Visit) => {
  await yogaStarted;
  process.send!(await (visit.group === STORM ? makeStormVisit(visit) : visitStop(visit)));
});
process.on('disconnect', () => process.exit());
