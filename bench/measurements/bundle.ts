import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import type { Measure } from '../Bench';
import { BENCH_ROOT, BLANK_PATH } from '../buildApps';

/** The scripts that a page names: all that must arrive before it can start. */
function firstScripts(folder: string) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, file]) => join(folder, file!));
  return Buffer.concat(files.map((file) => readFileSync(file)));
}

const kB = (bytes: Buffer) => bytes.length / 1000;

export const measure: Measure = async () => {
  const app = firstScripts(BENCH_ROOT);
  const blank = firstScripts(BENCH_ROOT + BLANK_PATH);
  return [
    { name: 'Web bundle (blank app)', value: kB(app), baseline: kB(blank), unit: 'kB' },
    { name: 'Web bundle, gzipped', value: kB(gzipSync(app)), baseline: kB(gzipSync(blank)), unit: 'kB' },
  ];
};
