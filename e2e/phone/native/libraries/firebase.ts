import { constants, type NativeLibrary } from '../NativeLibrary';

const app = {
  appConfig: { name: '[DEFAULT]' },
  options: { apiKey: 'key', appId: 'app', messagingSenderId: '1', projectId: 'project' },
};
const nothing = () => {};

/** The library copies a module's functions by their names, so each is spelled out. */
export const firebase: NativeLibrary = () => ({
  modules: {
    NativeRNFBTurboApp: {
      ...constants({ NATIVE_FIREBASE_APPS: [app], FIREBASE_RAW_JSON: '{}' }),
      eventsNotifyReady: nothing,
      eventsAddListener: nothing,
      eventsRemoveListener: nothing,
      addListener: nothing,
      removeListeners: nothing,
    },
    NativeRNFBTurboUtils: {},
    NativeRNFBTurboMessaging: {
      ...constants({ isAutoInitEnabled: true, isDeviceRegisteredForRemoteMessages: true }),
      getToken: async () => 'push-token-of-the-walk',
      deleteToken: async () => {},
      getInitialNotification: async () => null,
      signalBackgroundMessageHandlerSet: nothing,
    },
  },
});
