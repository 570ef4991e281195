import type { NativeLibrary } from '../NativeLibrary';

/** The user closes the browser at once, also where it opens for a sign-in. */
export const expoWebBrowser: NativeLibrary = () => ({
  expoModules: {
    ExpoWebBrowser: {
      openBrowserAsync: async () => ({ type: 'cancel' }),
      openAuthSessionAsync: async () => ({ type: 'cancel' }),
      getCustomTabsSupportingBrowsersAsync: async () => ({
        browserPackages: ['browser'],
        servicePackages: [],
      }),
    },
  },
});
