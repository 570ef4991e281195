// npm run build [-- web android ios]: the edition's production bundles, each in dist/<platform>.
import './setup.mjs';

import { spawnSync } from 'node:child_process';

import { expoEnv, exportCommand } from './expo.mjs';

const PLATFORMS = ['web', 'android', 'ios'];

const wanted = process.argv.length > 2 ? process.argv.slice(2) : ['web'];
const unknown = wanted.find((platform) => !PLATFORMS.includes(platform));
if (unknown) {
  console.error(`There is no platform "${unknown}". Choose from ${PLATFORMS.join(', ')}.`);
  process.exit(1);
}

for (const platform of wanted) {
  const { status } = spawnSync(process.execPath, exportCommand(platform), {
    env: expoEnv(),
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
}
