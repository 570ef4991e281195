import { lenient, type NativeLibrary } from '../NativeLibrary';

/** What the navigators stand on. Worklets don't run, so the side menu is open or closed without sliding. */
export const navigation: NativeLibrary = () => ({
  modules: {
    RNSModule: {},
    RNGestureHandlerModule: { install: () => true },
    ReanimatedModule: { installTurboModule: () => true },
    WorkletsModule: { installTurboModule: () => true },
    RNEdgeToEdge: null,
  },
  globals: {
    // No shared value ever changes: the flag that would say so stays down.
    __workletsModuleProxy: lenient({ synchronizableGetBlocking: () => false }, () => lenient({})),
    __reanimatedModuleProxy: lenient({
      getStaticFeatureFlag: (name: string) => name === 'USE_SYNCHRONIZABLE_FOR_MUTABLES',
    }),
  },
});
