// npm run look -- SCREEN: a picture of one screen, signed in, at phone size. Without a screen it explains itself.
import type { Page } from '@playwright/test';
import { resolve } from 'node:path';

import { RouteNames, type RouteName } from '@/core/tables/routeNames';

import { AppDriver } from '../e2e/driver/AppDriver';
import { launchWithSandbox } from '../e2e/driver/launchWithSandbox';
import { findDevServer, startDevServer } from './expo.mjs';
import { readOptions, type LookOptions } from './look/options';
import { growToContent, takePictures } from './look/takePictures';
import { watchPage } from './look/watchPage';

/** The first bundle of a cold development server takes its time. */
const START_TIMEOUT_MS = 180_000;
const STEP_TIMEOUT_MS = 20_000;

async function look(options: LookOptions) {
  // A server of our own keeps away from the usual port: nobody should come to rely on it.
  const address =
    (await findDevServer()) ??
    (await startDevServer({ firstPort: 8200 + (process.pid % 500), quiet: true })).url;
  const { browser, sandbox, close } = await launchWithSandbox();
  const page = await browser.newPage({ viewport: options.viewport, deviceScaleFactor: 2 });
  // No live reload: a file saved meanwhile would restart the app under the camera.
  await page.routeWebSocket(`${address.replace('http', 'ws')}/**`, () => {});
  const { problems, broken, settled } = watchPage(page);

  try {
    await Promise.race([broken, show(new AppDriver(page, sandbox, address), options, settled)]);
    for (const path of await takePictures(page, options.file)) console.log(resolve(path));
  } finally {
    for (const problem of problems) console.error(problem);
    await close();
  }
}

async function show(app: AppDriver, options: LookOptions, settled: () => Promise<void>) {
  const { page } = app;
  page.setDefaultTimeout(START_TIMEOUT_MS);
  await app.start(options.settings);
  page.setDefaultTimeout(STEP_TIMEOUT_MS);
  if (options.rtl) await app.turnRightToLeft();
  await open(app, options);
  await settled();
  if (options.full) await growToContent(page).then(settled);
  for (const name of options.presses) await press(page, name).then(settled);
  if (options.full && options.presses.length) await growToContent(page).then(settled);
  await page.waitForTimeout(options.wait);
}

async function open(app: AppDriver, { screen, params, user }: LookOptions) {
  const [name, page] = screen.split(':');
  if (name === RouteNames.LOGIN_VIEW && !Object.keys(params).length)
    return app.page.getByTestId('sign-in-form').waitFor();

  const needsUser = name !== 'gallery' && name !== RouteNames.LOGIN_VIEW;
  if (user || needsUser) await app.signIn(user);
  await (name === 'gallery' ? app.open('Gallery', { page }) : app.open(screen as RouteName, params));
}

/** Of several, the last: a dialogue is drawn after the screen below it. */
const press = (page: Page, name: string) =>
  page
    .getByText(name, { exact: true })
    .or(page.getByLabel(name, { exact: true }))
    .or(page.getByTestId(name))
    .filter({ visible: true })
    .last()
    .click({ timeout: 5000 })
    .catch(() => Promise.reject(new Error(`"${name}" isn't on the screen, or is covered or disabled.`)));

async function main() {
  try {
    await look(readOptions(process.argv.slice(2)));
    process.exit(0);
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}

main();
