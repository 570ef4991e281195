// npm run look -- WHAT: pictures of stops or of a screen, at phone size. Without arguments it explains itself.
import { rmSync } from 'node:fs';
import { resolve } from 'node:path';

import { launchWithSandbox } from '../e2e/driver/launchWithSandbox';
import { laySheets } from './look/laySheets';
import { readOptions, type LookOptions } from './look/options';
import { photographStop, type Visit } from './look/photographStop';
import { serveApp } from './look/serveApp';

/** Each has a browser and a sandbox of its own. */
const MOST_CAMERAS = 3;

async function look(options: LookOptions) {
  const { stops, file } = options;
  const { address, webRoot } = await serveApp(options.useLastBuild);
  const cameras = await Promise.all(stops.slice(0, MOST_CAMERAS).map(() => launchWithSandbox({ webRoot })));
  const folder = file.replace(/\.\w+$/, '');
  const isSheet = stops.length > 1;

  try {
    if (isSheet && options.ownsFolder) rmSync(folder, { recursive: true, force: true });
    const visits: Visit[] = [];
    const waiting = stops.entries();
    await Promise.all(
      cameras.map(async (camera) => {
        for (const [index, stop] of waiting) {
          const path = isSheet ? `${folder}/${index + 1}-${stop.fileName}.png` : file;
          visits[index] = await photographStop({ ...camera, address }, stop, options, path);
        }
      }),
    );

    reportFindings(visits);
    const tiles = visits.flatMap((visit) => visit.tiles);
    if (isSheet) console.log(`Single pictures: ${resolve(folder)}/`);
    const paths = isSheet ? await laySheets(cameras[0]!.browser, tiles, file) : tiles.map(({ path }) => path);
    for (const path of paths) console.log(resolve(path));
    return visits.every((visit) => visit.isReached);
  } finally {
    await Promise.all(cameras.map((camera) => camera.close()));
  }
}

/** What several stops have in common is said once. */
function reportFindings(visits: Visit[]) {
  for (const finding of new Set(visits.flatMap(({ findings }) => findings))) {
    const places = visits.filter(({ findings }) => findings.includes(finding)).map(({ caption }) => caption);
    console.log(`✗ ${places.join(' | ')}\n${finding.replace(/^/gm, '    ')}`);
  }
  const reached = visits.filter((visit) => visit.isReached).length;
  const faulty = visits.filter(({ findings }) => findings.length).length;
  console.log(`${reached} of ${visits.length} reached, ${faulty} with findings.`);
}

async function main() {
  try {
    process.exit((await look(readOptions(process.argv.slice(2)))) ? 0 : 1);
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}

main();
