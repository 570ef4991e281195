import { setDateLocale } from '@/core/base/dates';
import { isRTL, keepDirection } from '@/platform/direction/direction';
import { restart } from '@/platform/app/restart';

import { LanguageKey } from './LanguageKey';
import { currentLanguageKey } from './texts';

export const isRightToLeftLanguage = (key: string) => key === LanguageKey.ARABIC;

/** A device that refuses isn't asked again. */
let restarting: Promise<void> | undefined;

/**
 * Brings dates and the layout in line with the current language. A new direction needs a restart: it never resolves
 * then, or a link's token might be spent in the last moments of this run.
 */
async function checkRTL() {
  const key = currentLanguageKey();
  setDateLocale(key === LanguageKey.ARABIC ? 'ar' : 'en-in');

  const rightToLeft = isRightToLeftLanguage(key);
  if (rightToLeft === isRTL()) return;
  if (restarting) return restarting;
  // A start without the new direction would come to this line again, for ever.
  if (!keepDirection(rightToLeft ? 'rtl' : 'ltr')) return;
  restarting = restart();
  return restarting;
}

export const I18nUtils = { checkRTL, restartApplication: restart };
