import { type LanguageCode, LanguageKey } from './LanguageKey';

const TAGS: Partial<Record<LanguageCode, string>> = {
  [LanguageKey.TAMIL]: 'ta',
  [LanguageKey.MARATHI]: 'mr',
  [LanguageKey.HINDI]: 'hi',
  [LanguageKey.BAHASA_INDONESIA]: 'id',
  [LanguageKey.TELUGU]: 'te',
  [LanguageKey.GUJARATI]: 'gu',
  [LanguageKey.ODIA]: 'or',
  [LanguageKey.KANNADA]: 'kn',
  [LanguageKey.BENGALI]: 'bn',
  [LanguageKey.MALAYALAM]: 'ml',
  [LanguageKey.CHINESE]: 'zh',
  [LanguageKey.BAHASA_MALAYSIA]: 'ms',
  [LanguageKey.JAPANESE]: 'ja',
};

/** The standard (BCP 47) tag for one of the server's language keys. Most keys are their own tag. */
export const languageTag = (key: string) => TAGS[key as LanguageCode] ?? key;
