import { Session } from 'node:inspector/promises';

import { emptyFn } from '@/core/base/emptyFn';

import { isWaiting } from '../../e2e/phone/checks/recoveryFaults';
import { namesOf, shownViews } from '../../e2e/phone/checks/shownViews';
import { Clock, FRAME_MS } from '../../e2e/phone/device/Clock';
import { SCREEN } from '../../e2e/phone/device/Layout';
import { Network } from '../../e2e/phone/device/Network';
import { Phone } from '../../e2e/phone/device/Phone';
import { startYoga } from '../../e2e/phone/device/yoga';
import { arriveAt } from '../../e2e/phone/walk/arriveAt';
import { bundleFile, loadBundle } from '../../e2e/phone/walk/bundles';
import { storeWith } from '../../e2e/stops/storedValues';
import { startSandbox } from '../../sandbox/startSandbox';
import type { Measure } from '../Bench';

const TRIP_MS = 200;
/** Beside it, all that the app waits for by itself is nothing. */
const LONG_TRIP_MS = 10_000;
const PATIENCE_MS = 100_000;

type IsThere = (phone: Phone) => boolean;

const isFormThere: IsThere = ({ screen }) => shownViews(screen).flatMap(namesOf).includes('sign-in-form');

/** The to-do list has its count, and nothing on the screen still waits. */
const isHomeFilled: IsThere = ({ screen }) => {
  const views = shownViews(screen);
  const isInSight = (view: (typeof views)[number]) => screen.layout.screenBoxOf(view).y < SCREEN.height;
  return (
    views.flatMap(namesOf).some((name) => /^\(\d+\)$/.test(name)) &&
    !views.some((view) => isWaiting(view) && isInSight(view))
  );
};

/**
 * The daily start on the simulated phone, from the bundle's first line. Its clock passes only while the app waits, and
 * its work is counted instead of timed, so that the machine has no say in the figures.
 */
export const measure: Measure = async () => {
  await startYoga();
  const splash = await onPhone((phone, start) => start(isFormThere, TRIP_MS));
  const [home, slowHome] = await onPhone(async (phone, start) => {
    await arriveAt(phone, { name: 'home' }, emptyFn);
    return [await start(isHomeFilled, TRIP_MS), await start(isHomeFilled, LONG_TRIP_MS)] as const;
  });

  return [
    {
      name: `Home is filled after a start with a stored session, ${TRIP_MS} ms a round trip (splash alone)`,
      value: home.ms,
      baseline: splash.ms,
      unit: 'ms',
    },
    { name: '  round trips one after another', value: Math.round(slowHome.ms / LONG_TRIP_MS), unit: '' },
    { name: '  functions called (splash alone)', value: home.calls, baseline: splash.calls, unit: '' },
  ];
};

type Start = (isThere: IsThere, roundTripMs: number) => Promise<{ ms: number; calls: number }>;

async function onPhone<Result>(work: (phone: Phone, start: Start) => Promise<Result>) {
  const bundle = loadBundle('android');
  const faults: unknown[] = [];
  const onFault = (fault: unknown) => void faults.push(fault);
  const clock = new Clock(onFault);
  const sandbox = await startSandbox({ wait: clock.sleep });
  const network = new Network(sandbox, clock);
  const settings = { SPLASHSCREEN: 'true' };
  const stored = storeWith();
  const phone = new Phone({
    platform: 'android',
    bundle,
    clock,
    network,
    settings,
    stored,
    isRTL: false,
    onFault,
  });

  const start: Start = async (isThere, roundTripMs) => {
    network.roundTripMs = roundTripMs;
    const begunAt = clock.now;
    const stopCounting = await countCalls(bundleFile('android'));
    phone.launch();
    if (!(await phone.waitUntil(() => isThere(phone), PATIENCE_MS, FRAME_MS)))
      throw new Error('The start never got as far as it should.');
    return { ms: clock.now - begunAt, calls: await stopCounting() };
  };

  try {
    const result = await work(phone, start);
    if (faults.length > 0) throw faults[0];
    return result;
  } finally {
    phone.switchOff();
    await sandbox.stop();
  }
}

/** Of the functions in this file. */
async function countCalls(filename: string) {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.startPreciseCoverage', { callCount: true, detailed: false });
  return async () => {
    const { result } = await session.post('Profiler.takePreciseCoverage');
    session.disconnect();
    return result
      .filter(({ url }) => url === filename)
      .flatMap(({ functions }) => functions)
      .reduce((sum, { ranges }) => sum + ranges[0]!.count, 0);
  };
}
