import { AppConfig } from '@/core/AppConfig';
import { LocalStorage } from '@/core/storage/LocalStorage';

import { getDateDiff, getSwitchDate } from './switchDate';

/** In days before the switch. */
const AppSwitchCountdown = {
  tMinusFifteen: 15,
  tMinusTen: 10,
  tMinusSeven: 7,
  tMinusFive: 5,
  tMinusThree: 3,
  tMinusTwo: 2,
  tMinusOne: 1,
  tMinusZero: 0,
};

/** Once on entering each step of the countdown, and always from the day itself. Asking counts as showing. */
export async function canShowAppSwitchModal() {
  if (!getSwitchDate()) return false;
  const daysLeft = getDateDiff();
  if (daysLeft <= AppSwitchCountdown.tMinusZero) return true;
  const bucket = Object.values(AppSwitchCountdown).findLast((days) => daysLeft <= days);
  if (bucket === undefined) return false;

  const key = `${LocalStorage.keys.keyAppSwitchModal}${AppConfig.getAppUser()?.userId}`;
  const stored = await LocalStorage.getItemPromise<{ lastShownCountDown: number }>(key);
  await LocalStorage.setItemPromise(key, { lastShownCountDown: bucket });
  return !stored || stored.lastShownCountDown > bucket;
}
