import { Platform } from 'react-native';

import type { GoogleService } from './GoogleService';

const library = () =>
  require('@react-native-google-signin/google-signin') as typeof import('@react-native-google-signin/google-signin');

let clientId = '';
let isSigningIn = false;

export const googleSignIn: GoogleService = {
  // The library hears of it at the first press: showing a form doesn't wait for it.
  configure(settings) {
    clientId = settings.clientId;
  },

  async isAvailable() {
    const { GoogleSignin, statusCodes } = library();
    return GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true }).catch(
      (error: { code?: string }) => {
        if (error.code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE) return false;
        throw error;
      },
    );
  },

  async signIn() {
    if (!clientId) throw new Error('This edition has no Google client id.');
    if (isSigningIn) return 'inProgress';
    isSigningIn = true;
    try {
      const { GoogleSignin } = library();
      const client = Platform.OS === 'ios' ? { iosClientId: clientId } : { webClientId: clientId };
      GoogleSignin.configure({ ...client, offlineAccess: false });
      // Android would take the last account without asking, even one that the organisation doesn't know.
      if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
      const answer = await GoogleSignin.signIn();
      return answer.type === 'success' ? { email: answer.data.user.email } : 'cancelled';
    } finally {
      isSigningIn = false;
    }
  },

  async signOut() {
    try {
      const { GoogleSignin } = library();
      if (!GoogleSignin.hasPreviousSignIn()) return;
      // Android refuses both calls in a run that has configured nothing, as after an automatic sign-in.
      if (Platform.OS === 'android') GoogleSignin.configure();
      await GoogleSignin.revokeAccess().finally(GoogleSignin.signOut);
    } catch {
      // The next sign-in offers the choice of account all the same.
    }
  },
};
