// npm run build [-- web android ios]: the edition's production bundles, each in dist/<platform>. A client's have a folder
// of their own: the browser tests and the next edition leave them alone.
import './setup.mjs';

import { spawnSync } from 'node:child_process';

import { editionName } from './edition.mjs';
import { DIST, expoEnv, exportCommand } from './expo.mjs';

const PLATFORMS = ['web', 'android', 'ios'];

const wanted = process.argv.length > 2 ? process.argv.slice(2) : ['web'];
const unknown = wanted.find((platform) => !PLATFORMS.includes(platform));
if (unknown) {
  console.error(`There is no platform "${unknown}". Choose from ${PLATFORMS.join(', ')}.`);
  process.exit(1);
}

const folder = editionName() === 'sandbox' ? DIST : `${DIST}/${editionName()}`;
for (const platform of wanted) {
  const { status } = spawnSync(process.execPath, exportCommand(platform, `${folder}/${platform}`), {
    env: expoEnv(),
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
}
