import { authorize } from '@/platform/signIn/authorize';

import { claimsOf } from './claimsOf';
import type { GoogleService, GoogleSettings } from './GoogleService';

let settings: GoogleSettings = { clientId: '' };
let isSigningIn = false;

/** The sandbox's provider stands in for the phone's choice of account. Nobody stays signed in there. */
export const googleSignIn: GoogleService = {
  configure(next) {
    settings = next;
  },

  isAvailable: async () => Boolean(settings.sandboxUrl),

  async signIn() {
    if (isSigningIn) return 'inProgress';
    isSigningIn = true;
    try {
      const tokens = await authorize({
        provider: `${settings.sandboxUrl}/identity/google/oauth2/v2.0`,
        clientId: settings.clientId,
        scopes: ['openid', 'email'],
      });
      return tokens === 'cancelled' ? tokens : { email: claimsOf(tokens.idToken).email ?? '' };
    } finally {
      isSigningIn = false;
    }
  },

  signOut: async () => {},
};
