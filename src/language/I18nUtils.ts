import { setDateLocale } from '@/core/base/dates';
import { isRTL, keepDirection } from '@/platform/direction/direction';
import { restart } from '@/platform/app/restart';

import { LanguageKey } from './LanguageKey';
import { currentLanguageKey } from './texts';

export const isRightToLeftLanguage = (key: string) => key === LanguageKey.ARABIC;

// A run goes on for a moment after it has asked for a restart, and a sign-in checks twice in it.
let isRestarting = false;

/** Brings dates and the layout in line with the current language. A new direction needs a restart. */
function checkRTL() {
  const key = currentLanguageKey();
  setDateLocale(key === LanguageKey.ARABIC ? 'ar' : 'en-in');

  const rightToLeft = isRightToLeftLanguage(key);
  if (rightToLeft === isRTL() || isRestarting) return;
  // A start without the new direction would come to this line again, for ever.
  if (!keepDirection(rightToLeft ? 'rtl' : 'ltr')) return;
  isRestarting = true;
  restart();
}

export const I18nUtils = { checkRTL, restartApplication: restart };
