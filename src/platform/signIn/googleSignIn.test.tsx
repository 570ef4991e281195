import { GoogleSignin } from '@react-native-google-signin/google-signin';

import { googleSignIn } from './googleSignIn';

jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: jest.fn(),
    hasPreviousSignIn: jest.fn(() => true),
    signIn: jest.fn(async () => ({ type: 'success', data: { user: { email: 'asha@example.com' } } })),
    signOut: jest.fn(async () => null),
    revokeAccess: jest.fn(),
  },
}));

const google = jest.mocked(GoogleSignin);

beforeEach(() => jest.clearAllMocks());

test('the last account is forgotten before the choice, and a second press starts nothing', async () => {
  googleSignIn.configure({ clientId: 'client' });
  const answers = await Promise.all([googleSignIn.signIn(), googleSignIn.signIn()]);
  expect(answers).toEqual([{ email: 'asha@example.com' }, 'inProgress']);
  expect(google.signOut.mock.invocationCallOrder[0]).toBeLessThan(google.signIn.mock.invocationCallOrder[0]!);

  google.signIn.mockResolvedValueOnce({ type: 'cancelled', data: null });
  expect(await googleSignIn.signIn()).toBe('cancelled');
});

test('the account is signed out even when its access could not be revoked', async () => {
  google.revokeAccess.mockRejectedValue(new Error('No network'));
  await googleSignIn.signOut();
  expect(google.signOut).toHaveBeenCalledTimes(1);
});
