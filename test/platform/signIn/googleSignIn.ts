import type { GoogleService, GoogleSettings } from '@/platform/signIn/GoogleService';

/** The choice of account is closed without one, until a test says otherwise. */
export const googleSignIn = {
  configure: jest.fn((_settings: GoogleSettings) => {}),
  isAvailable: jest.fn(async () => true),
  signIn: jest.fn(async (): ReturnType<GoogleService['signIn']> => 'cancelled'),
  signOut: jest.fn(async () => {}),
};
