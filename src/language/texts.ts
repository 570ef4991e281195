import { declareLanguage } from '@/platform/text/declareLanguage';

import { DefaultLanguagePack, type LanguagePack } from './DefaultLanguagePack';
import { LanguageKey } from './LanguageKey';
import { languageTag } from './languageTag';
import { announceWordingChange } from './wordingChanges';

let languageKey: string = LanguageKey.ENGLISH;

/** The packs built in this run, by language. They all hold the wording of one organisation. */
let built = { dbPointer: '', packs: new Map<string, LanguagePack>() };

export const currentLanguageKey = () => languageKey;

/** Sets the code and fetches nothing; `changeCurrentLanguage` is the whole switch. */
export function setCurrentLanguageKey(key: string) {
  languageKey = key;
  declareLanguage(languageTag(key));
}

export const englishTexts = () => built.packs.get(LanguageKey.ENGLISH) ?? DefaultLanguagePack;

/** The texts of the current language; the English ones until its first pack is ready. */
export const texts = (): LanguagePack => built.packs.get(languageKey) ?? englishTexts();

export const builtPack = (key: string, dbPointer: string) =>
  built.dbPointer === dbPointer ? built.packs.get(key) : undefined;

/** A pack of another organisation drops all earlier ones, whose wording would show through. */
export function installPack(key: string, dbPointer: string, pack: LanguagePack) {
  if (built.dbPointer !== dbPointer) built = { dbPointer, packs: new Map() };
  built.packs.set(key, pack);
  announceWordingChange();
}
