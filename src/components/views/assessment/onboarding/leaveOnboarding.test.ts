import { signIn, signInAnswer } from '@test/signIn';

import { storedAuthResponse, storeSession } from '@/components/views/signin/engine/storedSession';

import { leaveOnboarding } from './leaveOnboarding';

test('a start without a network knows that the onboarding is over', async () => {
  signIn();
  await storeSession({ ...signInAnswer(), isUserOnboarded: false });
  leaveOnboarding({ reset: () => {} });
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(await storedAuthResponse()).toMatchObject({ isUserOnboarded: true });
});
