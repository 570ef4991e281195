import { accountTranslations } from './translations/accountTranslations';
import { homeTranslations } from './translations/homeTranslations';
import { kitTranslations } from './translations/kitTranslations';
import { byLanguage, type Translated } from './translations/translated';

/** The published layer of each language, by its code. */
export type LanguageLayers = Record<string, { version: number; texts: object }>;

const acmeWording: Translated = {
  drawer: { chatSupport: ['Assistance Acme', 'Acme सहायता', 'دعم Acme'] },
  common: {
    inputPlaceholder: [
      'Que voulez-vous apprendre chez Acme ?',
      'आज Acme में आप क्या सीखना चाहेंगे?',
      'ماذا تودّ أن تتعلّم في Acme؟',
    ],
  },
};

// English is published without changes, so that tests find the built-in texts.
const firstVersions = (table: Translated): LanguageLayers =>
  Object.fromEntries(
    Object.entries({ en: {}, ...byLanguage(table) }).map(([language, texts]) => [
      language,
      { version: 1, texts },
    ]),
  );

/** The layers for all organisations, and the practice organisation's own over them. */
export const makeLanguageLayers = () => ({
  common: firstVersions({ ...accountTranslations, ...homeTranslations, ...kitTranslations }),
  client: firstVersions(acmeWording),
});
