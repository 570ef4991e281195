import { buildSettings } from '@/core/state/buildSettings';

import { launchTokenOf } from './launchTokenOf';

test.each([
  ['authTokenKey', 'sandbox', 'T0KEN', 'T0KEN'],
  ['authTokenKey', 'dohefeprod', 'T0KEN', 'zodozoderirivo://auth/T0KEN'],
  ['authTokenKey', 'dohefeprod', undefined, ''],
  [undefined, 'sandbox', 'T0KEN', ''],
])('with the key %s in edition %s, %s is the token "%s"', (AUTH_TOKEN_KEY, ENV, handedOver, token) => {
  Object.assign(buildSettings, { AUTH_TOKEN_KEY, ENV });
  expect(launchTokenOf(handedOver)).toBe(token);
});
