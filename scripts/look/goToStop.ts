import { readFileSync } from 'node:fs';

import type { AppDriver } from '../../e2e/driver/AppDriver';
import { paramsJson } from '../../e2e/stops/params';
import type { Step, Stop } from '../../e2e/stops/Stop';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { enlargeFont } from './enlargeFont';

/** The first bundle of a cold development server takes its time. */
const START_TIMEOUT_MS = 120_000;
const SIGN_IN_TIMEOUT_MS = 30_000;
const LONG_PRESS_MS = 700;
const STEP_TIMEOUT_MS = 8000;
const PICTURE = 'sandbox/assets/img/cards/four-checks.png';

const SERVER = /\/(api|svc)\//;
const SERVER_BUT_SIGN_IN = /\/(api|svc)\/(?!account\/)/;

interface Way {
  language?: string;
  /** The edition doesn't offer that language: the way goes on in English. */
  onEnglish(): void;
  fail: boolean;
  largeFont: boolean;
  settled(): Promise<void>;
}

/** Rejects, with the reason, where the way ends early. */
export async function goToStop(app: AppDriver, sandbox: Sandbox, stop: Stop, way: Way) {
  const { page } = app;
  const fail = (paths: RegExp) => way.fail && sandbox.orders.fail(paths, 500, { times: Infinity });

  stop.arrange?.(sandbox);
  if (stop.picks) {
    const { size, ...file } = stop.picks;
    const buffer = Buffer.alloc(size);
    const picture = readFileSync(PICTURE);
    // What follows a picture's end, nobody reads. Half of one would be refused.
    if (file.mimeType.startsWith('image/') && picture.length <= size) picture.copy(buffer);
    page.on('filechooser', (chooser) => void chooser.setFiles({ ...file, buffer }));
  }
  if (stop.slowsVideos) await page.addInitScript(slowVideos);
  page.setDefaultTimeout(START_TIMEOUT_MS);
  app.stored = stop.stored ?? {};
  await app.start(stop.settings);
  page.setDefaultTimeout(SIGN_IN_TIMEOUT_MS);
  if (way.language && !(await app.speak(way.language))) way.onEnglish();
  if (way.largeFont) await enlargeFont(page);

  // Home asks before the sign-in has returned.
  if (!stop.route) fail(SERVER_BUT_SIGN_IN);
  if (stop.user !== null) await app.authenticate(stop.user);
  const tapped = tappedIn(stop);
  if (stop.user !== null && (stop.route || tapped)) await way.settled();
  if (tapped) await app.start(stop.settings, `/?${new URLSearchParams(tapped)}`);
  if (tapped) await way.settled();
  fail(SERVER);
  const params = paramsJson(stop, sandbox.records);
  if (stop.route) await app.open(stop.route, params && JSON.parse(params));
  await way.settled();

  async function find(name: string) {
    const wordings = await page.evaluate((english) => window.tovrin.wordingsOf(english), name);
    return wordings
      .map((text) => page.getByText(text, { exact: true }).or(page.getByLabel(text, { exact: true })))
      .reduce((all, one) => all.or(one), page.getByTestId(name))
      .and(page.locator(':not([inert], [inert] *)'))
      .filter({ visible: true })
      .last();
  }

  async function take(step: Step) {
    if ('order' in step) return step.order(sandbox);
    if ('pageSays' in step) {
      const { afterPress: name } = step;
      if (name) await page.frameLocator('iframe').getByRole('button', { name }).first().click();
      return way.settled();
    }
    if ('wait' in step) return page.waitForTimeout(step.wait);
    if ('isConnected' in step) return page.evaluate(reportConnection, step.isConnected);
    if ('open' in step) return app.open(step.open, step.params).then(way.settled);
    if ('back' in step) return page.goBack().then(way.settled);
    if ('toCard' in step) {
      const card = (await find('carouselList')).locator('> * > *').nth(step.toCard - 1);
      await card.evaluate((frame) => frame.scrollIntoView());
      return way.settled();
    }
    const name = 'press' in step ? step.press : 'hold' in step ? step.hold : step.into;
    const control = await find(name);
    const act = () =>
      'type' in step ? control.fill(step.type) : control.click({ delay: 'hold' in step ? LONG_PRESS_MS : 0 });
    await act().catch(() => {
      throw new Error(`"${name}" isn't on the screen, or is covered or disabled.`);
    });
    await way.settled();
  }

  page.setDefaultTimeout(way.fail ? STEP_TIMEOUT_MS / 4 : STEP_TIMEOUT_MS);
  try {
    for (const step of stop.steps ?? []) await take(step);
  } catch (error) {
    // With failing answers, the picture is of how far one gets.
    if (!way.fail) throw error;
  }
  page.setDefaultTimeout(STEP_TIMEOUT_MS);
  for (const name of way.fail ? [] : (stop.shows ?? [])) {
    const proof = await find(name);
    if (await proof.isVisible()) continue;
    await proof.waitFor().catch(() => Promise.reject(new Error(`"${name}" doesn't show.`)));
    await way.settled();
  }
  // No control keeps the look of being pointed at.
  await page.mouse.move(-1, -1);
}

/** What starts the app anew, after the sign-in, as it stands in the address. */
function tappedIn({ link, notification }: Stop): Record<string, string> | undefined {
  if (link) return { link };
  return notification && { notification: JSON.stringify(notification) };
}

/** Runs in the page. A sixteenth is the slowest that the browser plays. */
function slowVideos() {
  addEventListener('play', ({ target }) => Object.assign(target!, { playbackRate: 1 / 16 }), true);
}

/** Runs in the page. */
function reportConnection(isConnected: boolean) {
  Object.defineProperty(navigator, 'onLine', { value: isConnected, configurable: true });
  dispatchEvent(new Event(isConnected ? 'online' : 'offline'));
}
