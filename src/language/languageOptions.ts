import { LanguageKey, type LanguageCode } from './LanguageKey';

export interface LanguageOption {
  key: LanguageCode;
  label: string;
  /** A second code for the language. The sign-in request sends `key` all the same. */
  loginKey?: string;
}

/** Every language that the app knows, in display order. */
export const languageOptions: readonly LanguageOption[] = [
  { key: LanguageKey.ENGLISH, label: 'English (UK)' },
  { key: LanguageKey.TAMIL, label: 'தமிழ் Tamil' },
  { key: LanguageKey.THAI, label: 'ไทย Thai' },
  { key: LanguageKey.MARATHI, label: 'मराठी Marathi' },
  { key: LanguageKey.ARABIC, label: 'Arabic العربية' },
  { key: LanguageKey.HINDI, label: 'हिंदी Hindi' },
  { key: LanguageKey.BAHASA_INDONESIA, label: 'Bahasa Indonesia' },
  { key: LanguageKey.SPANISH, label: 'Español', loginKey: 'in-es' },
  { key: LanguageKey.CAMBODIAN, label: 'Khmer (Cambodian)' },
  { key: LanguageKey.TELUGU, label: 'తెలుగు Telugu', loginKey: 'in-te' },
  { key: LanguageKey.GUJARATI, label: 'ગુજારાથી Gujarati', loginKey: 'in-gu' },
  { key: LanguageKey.ODIA, label: 'ଓଡିଆ Odia' },
  { key: LanguageKey.KANNADA, label: 'ಕನ್ನಡ Kannada', loginKey: 'in-kn' },
  { key: LanguageKey.BENGALI, label: 'বাংলা Bengali', loginKey: 'in-bn' },
  { key: LanguageKey.MALAYALAM, label: 'മലയാളം Malayalam', loginKey: 'in-ml' },
  { key: LanguageKey.FRENCH, label: 'Français' },
  { key: LanguageKey.GERMAN, label: 'German' },
  { key: LanguageKey.CHINESE, label: '简体中文版 Chinese' },
  { key: LanguageKey.PORTUGUESE, label: 'Português' },
  { key: LanguageKey.BAHASA_MALAYSIA, label: 'Bahasa Malaysia' },
  { key: LanguageKey.DUTCH, label: 'Nederlands Dutch' },
  { key: LanguageKey.ITALIAN, label: 'Italiano' },
  { key: LanguageKey.TURKISH, label: 'Türkçe Turkish' },
  { key: LanguageKey.JAPANESE, label: '日本語 Japanese' },
  { key: LanguageKey.BULGARIAN, label: 'български Bulgarian' },
  { key: LanguageKey.ROMANIAN, label: 'Romania' },
  { key: LanguageKey.GREEK, label: 'Hellenic Greek' },
  { key: LanguageKey.HUNGARIAN, label: 'Hungarian' },
  { key: LanguageKey.VIETNAMESE, label: 'Tiếng Việt Vietnamese' },
  { key: LanguageKey.ENGLISH_US, label: 'English (US)' },
  { key: LanguageKey.LITHUANIAN, label: 'Lithuanian (lietuviu)' },
  { key: LanguageKey.POLISH, label: 'Polish (Polski)' },
  { key: LanguageKey.RUSSIAN, label: 'Russian русский' },
  { key: LanguageKey.PORTUGUESE_BRAZIL, label: 'Português do Brasil' },
  { key: LanguageKey.ASSAMESE, label: 'অসমীয়া Assamese' },
  { key: LanguageKey.SINHALA, label: 'සිංහල Sinhala' },
  { key: LanguageKey.PUNJABI, label: 'ਪੰਜਾਬੀ Punjabi' },
  { key: LanguageKey.UZBEK, label: "o'zbek Uzbek" },
];

export const allLanguageKeys = languageOptions.map(({ key }) => key);

export const findLanguageOption = (key: string) => languageOptions.find((option) => option.key === key);
