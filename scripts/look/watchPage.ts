import type { Page, Request } from '@playwright/test';
import { setTimeout as sleep } from 'node:timers/promises';
import { stripVTControlCharacters } from 'node:util';

/** Screens fade in for half a second. */
const QUIET_MS = 600;
const PATIENCE_MS = 5000;

/** Follows what goes wrong in a page, and whether it is still loading something. */
export function watchPage(page: Page) {
  const problems = new Set<string>();
  const loading = new Set<Request>();
  let lastActivity = Date.now();

  function finish(request: Request) {
    loading.delete(request);
    lastActivity = Date.now();
  }
  page.on('request', (request) => loading.add(request));
  page.on('requestfinished', finish).on('requestfailed', finish);

  page.on('pageerror', (error) => problems.add(`Uncaught: ${shortened(error.stack || error.message)}`));
  page.on('console', (message) => {
    if (message.type() !== 'error') return;
    const address = message.text().startsWith('Failed to load') ? ` ${message.location().url}` : '';
    problems.add(`Console: ${shortened(message.text())}${address}`);
  });

  /** Rejects when there is no point in waiting for the app any longer. */
  const broken = new Promise<never>((_, reject) => {
    page.on('response', async (response) => {
      if (response.status() < 400 || !/\.bundle\?/.test(response.url())) return;
      // The browser throws away the body of a script that failed.
      const answer = await (await fetch(response.url())).text();
      problems.clear();
      reject(new Error(`The app doesn't bundle:\n${bundlingMessage(answer)}`));
    });
    page.on('pageerror', async () => {
      await sleep(PATIENCE_MS, undefined, { ref: false });
      const hasStarted = await page.evaluate(() => 'tovrin' in window).catch(() => true);
      if (!hasStarted) reject(new Error("The app didn't start."));
    });
  });

  async function settled() {
    const start = Date.now();
    lastActivity = start;
    const isBusy = () => loading.size > 0 || Date.now() - lastActivity < QUIET_MS;
    while (isBusy() && Date.now() - start < PATIENCE_MS) await sleep(50);
  }

  return { problems, broken, settled };
}

const shortened = (text: string) =>
  text
    .replace(/\.bundle\?\S*?(?=:\d+:\d+)/g, '')
    .split('\n')
    .slice(0, 8)
    .join('\n');

function bundlingMessage(answer: string) {
  try {
    return stripVTControlCharacters((JSON.parse(answer) as { message: string }).message);
  } catch {
    return 'It does again by now: look once more.';
  }
}
