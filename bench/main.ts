// npm run bench [-- NAME… --built]: measures the production bundle and prints one table. NAME is a file in
// measurements/; --built takes the bench's last build.
import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';

import { AppDriver } from '../e2e/driver/AppDriver';
import { PHONE } from '../e2e/driver/browserOptions';
import { launchWithSandbox } from '../e2e/driver/launchWithSandbox';
import type { Bench, Measure, Row } from './Bench';
import { BENCH_ROOT, buildApps } from './buildApps';
import { printTable } from './printTable';

function chosenMeasurements(asked: string[]) {
  const known = readdirSync('bench/measurements').map((file) => basename(file, '.ts'));
  const unknown = asked.find((name) => !known.includes(name));
  if (unknown) throw new Error(`There is no measurement "${unknown}". Choose from ${known.join(', ')}.`);
  return asked.length ? asked : known;
}

async function main() {
  const { values: options, positionals } = parseArgs({
    options: { built: { type: 'boolean' } },
    allowPositionals: true,
  });
  const names = chosenMeasurements(positionals);
  if (!options.built) {
    console.log('Building …');
    await buildApps();
  }
  const { browser, sandbox, close } = await launchWithSandbox({ webRoot: BENCH_ROOT });

  const withApp: Bench['withApp'] = async (work, { slowdown = 1 } = {}) => {
    const page = await browser.newPage({ viewport: PHONE });
    try {
      // tsx wraps the named functions that we hand to the page in a helper of its own.
      await page.addInitScript('window.__name = (named) => named');
      const devTools = await page.context().newCDPSession(page);
      await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      return await work(new AppDriver(page, sandbox));
    } finally {
      await page.close();
    }
  };

  const rows: Row[] = [];
  for (const name of names) {
    console.log(`Measuring ${name} …`);
    sandbox.orders.reset();
    const { measure } = require(`./measurements/${name}`) as { measure: Measure };
    try {
      rows.push(...(await measure({ sandbox, withApp })));
    } catch (error) {
      console.error(`✗ ${name}: ${(error as Error).message}`);
      process.exitCode = 1;
    }
  }
  await close();
  console.log();
  printTable(rows);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
