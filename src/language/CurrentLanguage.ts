import { languageLoginKey, preferredLanguageOption } from './languages';
import { isLangSwitchedInLogin, setLangSwitchedInLogin } from './switchedInLogin';
import { currentLanguageKey, englishTexts, setCurrentLanguageKey, texts } from './texts';

/** The language that the app speaks. To switch it, call `changeCurrentLanguage`. */
export const CurrentLanguage = {
  get Language() {
    return texts();
  },
  get defaultLanguage() {
    return englishTexts();
  },
  get languageKey() {
    return currentLanguageKey();
  },
  set languageKey(key: string) {
    setCurrentLanguageKey(key);
  },
  get preferredLanguageOption() {
    return preferredLanguageOption();
  },
  get languageLoginKey() {
    return languageLoginKey();
  },
  get isLangSwitchedInLogin() {
    return isLangSwitchedInLogin();
  },
  setLangSwitchedInLogin,
};
