import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { LanguageKey } from '@/language/LanguageKey';
import { getRequiredLanguages } from '@/language/languages';

export interface ContentLanguageOption {
  /** The language's key, such as "en". */
  id: string;
  label: string;
}

/** The organisation's content languages that the app has a name for, by key. */
export const getAllSupportedLanguagesForActivities = (): Record<string, ContentLanguageOption> =>
  Object.fromEntries(
    getRequiredLanguages(ApplicationConfiguration.getContentLanguages).map(({ key, label }) => [
      key,
      { id: key, label },
    ]),
  );

/** The languages in which the learner may play an activity, in the order of its versions. */
export function getActivityAvailableLanguages(activityVariantsInfo?: { contentLanguage: string }[] | null) {
  const supported = Object.values(getAllSupportedLanguagesForActivities());
  return (activityVariantsInfo ?? []).flatMap(
    ({ contentLanguage }) => supported.find(({ id }) => id === contentLanguage) ?? [],
  );
}

/** The language of an activity that names none. */
export const getDefaultLanguage = (): string => LanguageKey.ENGLISH;
