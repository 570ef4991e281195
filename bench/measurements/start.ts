import { sandboxAddress } from '../../sandbox/edition';
import { median, type Measure } from '../Bench';
import { BLANK_PATH } from '../buildApps';
import { launchPlainBrowser } from '../launchPlainBrowser';
import { noteModules, type Watched as WatchedModules } from '../noteModules';

const RUNS = 5;
const SLOWDOWN = 4;
const FIXED_WAIT_MS = 1000;

interface Start {
  shownAt: number;
  /** From the bundle's first line, with all of it parsed, to the shown form. */
  runFor: number;
  modulesRun: number;
}

type Watched = WatchedModules & { watchedStart?: Start };

export const measure: Measure = async ({ sandbox }) => {
  const browser = await launchPlainBrowser(sandbox.port);
  const time = (path: string, testId: string) =>
    browser.visit<Start & { paintedAt: number }>({
      url: sandboxAddress.origin + path,
      slowdown: SLOWDOWN,
      // tsx wraps named functions in a helper of its own.
      script: `__name = (named) => named; tovrinSettings = { SPLASHSCREEN: 'false' }; (${noteModules})(); (${watchStart})('${testId}')`,
      result: `(${readStart})()`,
    });

  // By turns, so that a busy moment of the machine hits both. The first round only warms up.
  const rounds = [];
  try {
    for (let round = 0; round <= RUNS; round++)
      rounds.push({ app: await time('/', 'sign-in-form'), blank: await time(BLANK_PATH, 'blank') });
  } finally {
    await browser.close();
  }
  const counted = rounds.slice(1);
  const both = (key: keyof Start | 'paintedAt') => ({
    value: median(counted.map(({ app }) => app[key])),
    baseline: median(counted.map(({ blank }) => blank[key])),
  });

  const shown = both('shownAt');
  return [
    {
      name: `First thing on the screen, ${SLOWDOWN} × slowed (blank app)`,
      ...both('paintedAt'),
      unit: 'ms',
    },
    { name: `Sign-in form shows, ${SLOWDOWN} × slowed`, value: shown.value, unit: 'ms' },
    lessFixedWait('  less the fixed second (blank app)', shown),
    // Phones run bytecode: only here is the whole bundle, with every screen, read before its first line runs.
    lessFixedWait('  without the reading of the bundle (blank app; at most 1.5 × that)', both('runFor')),
    { name: 'Modules run before it shows (blank app)', ...both('modulesRun'), unit: '' },
  ];
};

const lessFixedWait = (name: string, { value, baseline }: { value: number; baseline: number }) => ({
  name,
  value: value - FIXED_WAIT_MS,
  baseline,
  unit: 'ms',
});

/** Runs in the page. */
function readStart() {
  const { watchedStart } = window as unknown as Watched;
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  return watchedStart && paint && { ...watchedStart, paintedAt: paint.startTime };
}

/** Runs in the page before its scripts. */
function watchStart(testId: string) {
  // The form is drawn under a cover, and shows when that is taken away.
  const has = (id: string) => document.querySelector(`[data-testid="${id}"]`);
  new MutationObserver((_, observer) => {
    if (!has(testId) || has('start-cover')) return;
    const shownAt = performance.now();
    const { ids, begunAt } = (window as unknown as Watched).modulesRun;
    const watchedStart: Start = { shownAt, runFor: shownAt - begunAt, modulesRun: ids.length };
    Object.assign(window, { watchedStart });
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}
