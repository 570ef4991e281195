import type { AuthResponse } from '@/core/user/AuthResponse';

import { makeSandbox } from '../sandbox/makeSandbox';
import { terminologyAnswer } from '../sandbox/records/terminology';
import { storedTexts } from './platform/storage/keyValueStore';
import { stubServer } from './server';
import type { SignInChoices } from './signIn';

/** A device with an empty store, and a sandbox that publishes the language packs. */
export function newDevice() {
  storedTexts.clear();
  const sandbox = makeSandbox();
  const sent = stubServer({
    'api/user/updateUserLanguage': () => true,
    '/AppContent/': ({ url }) => sandbox.app.request(url),
  });

  /** The asset store's files that were asked for since the last call, such as "common/fr/1.json". */
  const takeDownloads = () => {
    const files = sandbox.log.all().map(({ path }) => path.split('/language/')[1]);
    sandbox.log.clear();
    return files.sort();
  };

  /** One run of the app: all that it holds in memory is new, the device's store stays. */
  function start(direction: 'ltr' | 'rtl' = 'ltr') {
    jest.resetModules();
    const app = {
      ...(require('@/core/state/buildSettings') as typeof import('@/core/state/buildSettings')),
      ...(require('@/language/changeLanguage') as typeof import('@/language/changeLanguage')),
      ...(require('@/language/CurrentLanguage') as typeof import('@/language/CurrentLanguage')),
      ...(require('@/language/defaultTerms') as typeof import('@/language/defaultTerms')),
      ...(require('@/language/fetchLanguage') as typeof import('@/language/fetchLanguage')),
      ...(require('@/language/templates') as typeof import('@/language/templates')),
      ...(require('@/language/Terminology') as typeof import('@/language/Terminology')),
      ...(require('@/language/texts') as typeof import('@/language/texts')),
      ...(require('./platform/direction/direction') as typeof import('./platform/direction/direction')),
      ...(require('./platform/storage/keyValueStore') as typeof import('./platform/storage/keyValueStore')),
      ...(require('./platform/app/restart') as typeof import('./platform/app/restart')),
    };
    Object.assign(app.deviceDirection, { current: direction, next: direction });
    app.applyDefaultTerms();

    function signIn(choices: SignInChoices = {}, answer: Partial<AuthResponse> = {}) {
      const { signIn, signInAnswer } = require('./signIn') as typeof import('./signIn');
      signIn(choices);
      const terminologyInfoString = terminologyAnswer(sandbox.records.organisation.terminology);
      return app.applyUserLanguage({ ...signInAnswer(choices), terminologyInfoString, ...answer });
    }
    return { ...app, signIn };
  }

  return { sandbox, sent, takeDownloads, start };
}
