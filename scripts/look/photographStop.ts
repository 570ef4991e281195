import type { Browser } from '@playwright/test';

import { AppDriver } from '../../e2e/driver/AppDriver';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { checkContrast } from './checkContrast';
import { checkNamesAndRoles } from './checkNamesAndRoles';
import { checkWords } from './checkWords';
import { goToStop } from './goToStop';
import type { Tile } from './laySheets';
import type { CaptionedStop, LookOptions } from './options';
import { growToContent, takePictures } from './takePictures';
import { watchPage } from './watchPage';

interface Camera {
  browser: Browser;
  sandbox: Sandbox;
  /** Of a development server. */
  address?: string;
}

export interface Visit {
  caption: string;
  isReached: boolean;
  findings: string[];
  tiles: Tile[];
}

/** The notch and the gesture bar of a phone as most people carry it. */
const ROUND_THE_SCREEN = { top: 47, bottom: 34 };

/** In a fresh page, with a sandbox as new. Of a stop that isn't reached, the picture shows where the way ended. */
export async function photographStop(
  { browser, sandbox, address }: Camera,
  stop: CaptionedStop,
  options: LookOptions,
  file: string,
): Promise<Visit> {
  sandbox.orders.reset();
  const context = await browser.newContext({ viewport: options.viewport, deviceScaleFactor: 3 });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: ROUND_THE_SCREEN });
  // No live reload: a file saved meanwhile would restart the app under the camera.
  if (address) await page.routeWebSocket(`${address.replace('http', 'ws')}/**`, () => {});
  const { problems, broken, settled } = watchPage(page);
  const visit: Visit = { caption: stop.caption, isReached: true, findings: [], tiles: [] };
  const note = (what: string) => (error: Error) =>
    void visit.findings.push(`${what}: ${error.message.split('\nCall log')[0]}`);

  function onEnglish() {
    visit.caption += ` (in English: the edition has no "${options.language}")`;
    console.log(visit.caption);
  }

  async function reach() {
    await goToStop(new AppDriver(page, sandbox, address), sandbox, stop, { ...options, settled, onEnglish });
    if (options.full) await growToContent(page).then(settled);
    await page.waitForTimeout(options.wait);
  }

  async function photograph() {
    const caption = visit.isReached ? visit.caption : `NOT REACHED: ${visit.caption}`;
    const pictures = await takePictures(page, file);
    visit.tiles = pictures.map((picture) => ({ ...picture, caption, isBroken: !visit.isReached }));
    visit.findings.push(
      ...(await checkNamesAndRoles(page)),
      ...(await checkContrast(page)),
      ...(await checkWords(page)),
    );
  }

  await Promise.race([broken, reach()]).catch(note('Not reached'));
  visit.isReached = !visit.findings.length;
  await photograph().catch(note('Not examined'));
  visit.findings.push(
    ...[...problems].filter((problem) => !options.fail || !problem.includes('status of 500')),
  );
  await context.close();
  return visit;
}
