// A process that makes the visits it is sent, one after another.
import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';

import type { FiledStop } from '../../stops/readStops';
import { startYoga } from '../device/yoga';
import { bundleFile } from './bundles';
import { makeVisit } from './makeVisit';
import type { Visit } from './Visit';
import { SLOTS, stopForSlot, walkedStops } from './walkedStops';

const yogaStarted = startYoga();
const bundles: Record<string, Script> = {};
const groups: Record<string, FiledStop[]> = {};

process.on('message', async (visit: Visit) => {
  const { group, name, platform } = visit;
  const filename = bundleFile(platform);
  const bundle = (bundles[platform] ??= new Script(readFileSync(filename, 'utf8'), { filename }));
  const stop =
    group === SLOTS
      ? stopForSlot(name)
      : (groups[group] ??= walkedStops([group])).find((each) => each.name === name)!;
  await yogaStarted;
  process.send!(await makeVisit(stop, visit, bundle));
});
process.on('disconnect', () => process.exit());
