import { paramsJson } from '../../e2e/stops/params';
import { readStops, type FiledStop } from '../../e2e/stops/readStops';
import type { Measure } from '../Bench';
import { measureData } from '../measureData';
import { type Leftovers, watchBus, type Watched, watchLeftovers } from '../watchLeftovers';

const SCREENS = 30;
const ROUNDS = 5;
/** At first some screens wait for a library. */
const TO_LOAD_MS = { first: 2000, later: 500 };
const TO_SETTLE_MS = 3000;
/** These need another way out, or go on for a while on purpose: a live class sends its last report later. */
const LEFT_OUT = ['RevampActivityView', 'LiveModuleView'];

/** Whoever uses the app for an hour opens the same screens again and again. None may leave anything behind. */
export const measure: Measure = ({ sandbox, withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    await page.addInitScript(watchLeftovers);
    await app.start();
    await app.signIn();
    await page.evaluate(watchBus);
    const devTools = await page.context().newCDPSession(page);

    async function visit(stop: FiledStop, loadingTime: number) {
      const params = paramsJson(stop, sandbox.records);
      await app.open(stop.route!, params && JSON.parse(params));
      await page.waitForTimeout(loadingTime);
      // A dialogue closes first.
      for (let presses = 0; await page.evaluate(() => window.tovrin.canGoBack()); presses++) {
        if (presses === 4) throw new Error(`${stop.route} can't be closed.`);
        await page.keyboard.press('Escape');
        await page.waitForTimeout(300);
      }
    }

    async function readState() {
      await page.waitForTimeout(TO_SETTLE_MS);
      const leftovers = await page.evaluate(() => (window as unknown as Watched).leftovers());
      return { leftovers, data: await measureData(devTools) };
    }

    const stops = plainStops().slice(0, SCREENS);
    for (const stop of stops) await visit(stop, TO_LOAD_MS.first);
    const first = await readState();
    for (let round = 2; round <= ROUNDS; round++)
      for (const stop of stops) await visit(stop, TO_LOAD_MS.later);
    const last = await readState();

    const left = leftEachTime(first.leftovers, last.leftovers);
    left.forEach((what) => console.log(`  ${what}`));
    return [
      {
        name: `Data kept after ${stops.length} screens, opened and closed ${ROUNDS} times (once; at most 1.1 × that)`,
        value: last.data,
        baseline: first.data,
        unit: 'MB',
      },
      {
        name: '  kinds of listeners, timers and animations that they left (none)',
        value: left.length,
        unit: '',
      },
    ];
  });

/** One stop for each screen that needs no more than its parameters. */
function plainStops() {
  const routes = new Set<string>(LEFT_OUT);
  return readStops().filter(({ route, arrange, settings, stored, link, user, picks }) => {
    if (!route || route === 'Gallery' || route.endsWith('TabTrigger') || routes.has(route)) return false;
    if (arrange || settings || stored || link || picks || user !== undefined) return false;
    routes.add(route);
    return true;
  });
}

/** What a screen leaves, it leaves in every round. Less is the moment's: a banner that turns, a beat that is due. */
const leftEachTime = (first: Leftovers, last: Leftovers) =>
  Object.keys(last).filter((what) => last[what]! - (first[what] ?? 0) >= ROUNDS - 1);
