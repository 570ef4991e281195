import type { NativeLibrary } from '../NativeLibrary';

/** The user closes the account chooser. */
export const googleSignIn: NativeLibrary = () => ({
  modules: {
    RNGoogleSignin: {
      getConstants: () => ({ SIGN_IN_CANCELLED: 'cancelled' }),
      configure: async () => {},
      playServicesAvailable: async () => true,
      signIn: () => Promise.reject(Object.assign(new Error('Cancelled'), { code: 'cancelled' })),
      signOut: async () => null,
    },
  },
});
