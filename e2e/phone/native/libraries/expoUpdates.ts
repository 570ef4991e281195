import type { NativeLibrary } from '../NativeLibrary';

/** The app runs as it was installed, and there is nothing newer. */
export const expoUpdates: NativeLibrary = (phone) => ({
  expoModules: {
    ExpoUpdates: {
      isEnabled: true,
      isEmbeddedLaunch: true,
      manifest: null,
      manifestString: '',
      updateId: '',
      commitTime: 0,
      initialContext: {},
      checkForUpdateAsync: async () => ({ isAvailable: false, isRollBackToEmbedded: false }),
      fetchUpdateAsync: async () => ({ isNew: false, isRollBackToEmbedded: false }),
      reload: async () => void phone.clock.after(0, () => phone.reload()),
    },
  },
});
