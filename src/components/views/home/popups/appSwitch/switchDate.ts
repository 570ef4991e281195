import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { getMoment } from '@/core/base/dates';

const DAY_MS = 86_400_000;
/** An administrator types it, and the phones' own parser knows none of these. */
const WRITTEN_FORMS = ['YYYY/M/D', 'M/D/YYYY', 'D MMM YYYY', 'D MMMM YYYY', 'MMM D, YYYY', 'MMMM D, YYYY'];

/** When this edition gives way to the maker's app; nothing where that isn't planned. */
export function getSwitchDate() {
  const text = ApplicationConfiguration.getAppSwitchDate;
  if (!text) return undefined;
  const moment = getMoment();
  const readings = [moment(text, [moment.ISO_8601, ...WRITTEN_FORMS], 'en', true), moment(new Date(text))];
  return readings.find((date) => date.isValid());
}

/** Whole days until the switch. */
export const getDateDiff = () =>
  Math.round(((getSwitchDate()?.valueOf() ?? Date.now()) - Date.now()) / DAY_MS);

/** As in "22nd March 2027". */
export const switchDateText = () => getSwitchDate()?.locale('en').format('Do MMMM YYYY') ?? '';
