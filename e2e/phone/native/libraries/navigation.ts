import { flatten } from '../../device/NativeView';
import { lenient, type NativeLibrary } from '../NativeLibrary';

/** What the navigators stand on. Worklets don't run, so the side menu is open or closed without sliding. */
export const navigation: NativeLibrary = ({ platform, screen }) => ({
  views: {
    RNSScreen: {
      // Android closes the windows of a covered screen's modals, and opens them again with it. One that opens
      // while its screen is covered shows all the same. An iPhone leaves open what is open, over the other screen, and
      // opens the rest only with its own.
      onProps({ children, props }, before) {
        const isDetached = props.activityState === 0;
        if (isDetached === (before?.activityState === 0)) return;
        for (const modal of flatten(children).filter(({ isModal }) => isModal))
          if (platform === 'android') screen.closedWindows[isDetached ? 'add' : 'delete'](modal.tag);
          else if (!isDetached && screen.closedWindows.has(modal.tag))
            screen.behaviours[modal.type]?.onProps?.(modal, undefined);
      },
    },
  },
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
