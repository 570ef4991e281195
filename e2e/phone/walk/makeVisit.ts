import type { Script } from 'node:vm';

import { storageKeys } from '@/core/tables/storageKeys';

import { startSandbox } from '../../../sandbox/startSandbox';
import { withOnly } from '../../home/dashboardSteps';
import type { Stop } from '../../stops/Stop';
import { storeWith } from '../../stops/storedValues';
import { loaderOn, recoveryFaults } from '../checks/recoveryFaults';
import { screenFaults } from '../checks/screenFaults';
import { shownTexts } from '../checks/shownViews';
import { Clock } from '../device/Clock';
import { Network } from '../device/Network';
import { Phone } from '../device/Phone';
import { arriveAt, SETTLING_MS } from './arriveAt';
import { describeError } from './describeError';
import { scrollThrough } from './scrollThrough';
import { comesToShow, takeStep } from './takeStep';
import type { Mode, Outcome, Visit } from './Visit';

/** A little more than the longest time limit of a request. */
const TIME_LIMIT_MS = 65_000;
/** A screen may ask for one thing after another. */
const MOST_LIMITS = 4;
const COARSE_STEP_MS = 1000;

/** The clients' colours on which words vanish most easily: a yellow brand, and a page in the brand's own colour. */
const CLIENT_COLORS: Partial<Record<Mode, string>> = { English: 'Jamores', Arabic: 'Raradavudozevudo' };

/** With good answers, Android wears those. Everything else is in our own, and so is the kit, which is given its colours. */
function colorsOf({ group, platform, mode }: Visit) {
  const client = platform === 'android' && group !== 'gallery' && CLIENT_COLORS[mode];
  return client ? { THEME_NAME: client } : {};
}

export async function makeVisit(stop: Stop, visit: Visit, bundle: Script): Promise<Outcome> {
  const { platform, mode, staysSignedIn = false } = visit;
  const faults = new Set<string>();
  const onFault = (fault: unknown) => void faults.add(describeError(fault));
  const isRTL = mode === 'Arabic';
  const badAnswer = mode === 'English' || mode === 'Arabic' ? undefined : mode;

  const clock = new Clock(onFault);
  const sandbox = await startSandbox({ wait: clock.sleep });
  const network = new Network(sandbox, clock, badAnswer);
  const phone = new Phone({
    platform,
    bundle,
    clock,
    network,
    isRTL,
    onFault,
    settings: { SPLASHSCREEN: 'false', ...colorsOf(visit), ...stop.settings },
    stored: storeWith({ [storageKeys.keyLanguage]: isRTL ? 'ar' : null, ...stop.stored }),
  });

  const watched: { filled: string[]; used: Set<string> }[] = [];
  const usedSlots: string[] = [];
  function onStart() {
    watched.push(phone.app!.slotUse);
    usedSlots.push(`routes:${phone.app!.currentRoute()}`);
  }

  let shown = '';
  let isSignedIn = false;
  process.on('unhandledRejection', onFault);
  try {
    if (isRTL) for (const user of sandbox.records.users) user.userPreferredLanguage = 'ar';
    phone.picks = stop.picks;
    // Home is only on the way there, and its widgets would cost more than the stop itself.
    if (stop.route) withOnly()(sandbox);
    stop.arrange?.(sandbox);
    await arriveAt(phone, stop, onStart);
    await (badAnswer ? withBadAnswers(phone, stop, staysSignedIn) : withGoodAnswers(phone, stop));
  } catch (error) {
    onFault(error);
  } finally {
    shown = phone.screen ? shownTexts(phone.screen) : '';
    isSignedIn = Boolean(phone.engine && phone.app?.isSignedIn());
    process.off('unhandledRejection', onFault);
    phone.switchOff();
    await sandbox.stop();
  }

  return {
    faults: [...faults].filter((fault) => !stop.accepts?.some((meant) => fault.includes(meant))),
    shown,
    isSignedIn,
    requests: [...network.requestsAtStop].sort(),
    filledSlots: [...(watched[0]?.filled ?? [])],
    usedSlots: [...usedSlots, ...watched.flatMap(({ used }) => [...used])],
  };
}

/** Gives the reason where the steps end early. */
async function takeSteps(phone: Phone, { steps = [] }: Stop) {
  for (const step of steps) {
    screenFaults(phone).forEach(phone.fault);
    const obstacle = await takeStep(phone, step);
    if (obstacle) return obstacle;
    await phone.wait(SETTLING_MS);
  }
  return undefined;
}

async function withGoodAnswers(phone: Phone, stop: Stop) {
  const { fault, network } = phone;
  const obstacle = await takeSteps(phone, stop);
  if (obstacle) fault(obstacle);
  for (const name of obstacle ? [] : (stop.shows ?? []))
    if (!(await comesToShow(phone, name))) fault(`"${name}" doesn't show`);

  screenFaults(phone).forEach(fault);
  await scrollThrough(phone);
  network.unknownRequests.forEach(fault);
  for (const record of network.errorRecords) fault(`an error record of ${record}`);
}

async function withBadAnswers(phone: Phone, stop: Stop, signedIn: boolean) {
  // A control that is missing simply ends the stop.
  await takeSteps(phone, stop);
  for (let limits = 0; limits === 0 || (limits < MOST_LIMITS && loaderOn(phone)); limits++) {
    await scrollThrough(phone);
    await phone.wait(TIME_LIMIT_MS, COARSE_STEP_MS);
  }
  await phone.wait(SETTLING_MS);
  [...screenFaults(phone), ...recoveryFaults(phone, signedIn)].forEach(phone.fault);
}
