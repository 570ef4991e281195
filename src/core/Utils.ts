import {
  convertSecondsToDuration,
  formatToTimeString,
  getMinutesString,
  getSecondsString,
} from './base/durations';
import { sanitizeForXSS } from './base/sanitizeForXSS';
import { capitalizeFirstLetter, deca, getMonthString, special, stringifyNumber } from './base/words';
import { replaceURLParamsWithUser } from './config/replaceURLParamsWithUser';
import { downloadPdf } from './files/downloadPdf';

export const Utils = {
  replaceURLParamsWithUser,
  sanitizeForXSS,
  formatToTimeString,
  getMinutesString,
  getSecondsString,
  convertSecondsToDuration,
  special,
  deca,
  stringifyNumber,
  getMonthString,
  capitalizeFirstLetter,
  downloadPdf,
};
