import { editions } from '@/core/config/editions';

import { clientLanguages } from './clientLanguages';
import { LanguageKey, type LanguageCode } from './LanguageKey';
import { allLanguageKeys, findLanguageOption, languageOptions } from './languageOptions';
import { currentLanguageKey } from './texts';

export function getClientLanguages(): LanguageCode[] {
  const offered = clientLanguages
    .filter(({ clients }) => clients.some((isClient) => editions[isClient]()))
    .flatMap(({ languages }) => languages);
  return offered.length > 0 ? offered : allLanguageKeys;
}

/** The codes that this edition offers: English first, each once. */
export const getLanguages = () => [...new Set([LanguageKey.ENGLISH, ...getClientLanguages()])];

export const isLanguageOffered = (key: unknown): key is LanguageCode =>
  getLanguages().some((offered) => offered === key);

/** The options of these codes, in the order given; an unknown code is skipped. */
export const getRequiredLanguages = (keys: readonly string[]) =>
  keys.flatMap((key) => findLanguageOption(key) ?? []);

export const appLanguages = () => getRequiredLanguages(getLanguages());

export const canSupportVariableLanguages = () => getLanguages().length > 1;

export const preferredLanguageOption = () => findLanguageOption(currentLanguageKey());

/** The code that the sign-in request carries. */
export const languageLoginKey = () => preferredLanguageOption()?.key ?? LanguageKey.ENGLISH;

/** Every language, in the form that the evaluation web pages read. */
export const getAvailableLanguagesForEvaluations = () =>
  languageOptions.map(({ key, label }) => ({ languageCode: key, languageName: label }));
