import { buildSettings } from '@/core/state/buildSettings';
import { session } from '@/core/state/session';
import { CLIENT_EDITIONS } from '@/core/tables/clientEditions';

import { appLanguages, canSupportVariableLanguages, getLanguages } from './languages';

afterEach(() => (session.organizationDbPointer = undefined));

test.each([
  ['cubalum', ['en', 'pt', 'fr']],
  ['dohefe', ['en']],
])('the edition %s offers %j', (env, languages) => {
  buildSettings.ENV = env;
  expect(getLanguages()).toEqual(languages);
  expect(canSupportVariableLanguages()).toBe(languages.length > 1);
});

test.each(['prod', 'Dohefe'])('the edition %s has no list of its own and offers all languages', (env) => {
  buildSettings.ENV = env;
  const labels = appLanguages().map(({ label }) => label);
  expect([labels.length, labels[0], labels.at(-1)]).toEqual([38, 'English (UK)', "o'zbek Uzbek"]);
});

test("the build's and the organisation's languages are joined, each once", () => {
  buildSettings.ENV = 'cubalum';
  session.organizationDbPointer = CLIENT_EDITIONS.isRupalerEU.dbPointers[0];
  expect(getLanguages().slice(0, 5)).toEqual(['en', 'pt', 'fr', 'en-us', 'es']);
});
