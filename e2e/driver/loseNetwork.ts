import type { Page } from '@playwright/test';

const SERVER = /\/(api|documents|img|videos)\//;

/** The page itself still loads, as an installed app would. */
export async function loseNetworkFromNextStart(page: Page) {
  await page.route(SERVER, (route) => route.abort('internetdisconnected'));
  await page.addInitScript(() => {
    let isOnline = false;
    Object.defineProperty(navigator, 'onLine', { get: () => isOnline, configurable: true });
    addEventListener('online', () => (isOnline = true), { capture: true });
  });
}

/** Until the next start. */
export async function findNetwork(page: Page) {
  await page.unroute(SERVER);
  await page.evaluate(() => dispatchEvent(new Event('online')));
}
