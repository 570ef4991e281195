import { constants, lenient, type NativeLibrary } from '../NativeLibrary';

const WARNING = 2;

/** The renderer, errors, and the queues of the engine. */
export const reactNativeRuntime: NativeLibrary = ({ clock, screen, fault }) => ({
  globals: {
    nativeFabricUIManager: lenient(screen.manager),
    // An error in drawing also reaches `reportException`, in a shorter form.
    nativeLoggingHook: (text: string, level: number) =>
      level >= WARNING && !text.includes('componentStack') && fault(text),
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: () => {},
    RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [] }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __nativeComponentRegistry__hasComponent: () => true,
  },
  modules: {
    SourceCode: constants({ scriptURL: 'assets://index.bundle' }),
    ExceptionsManager: {
      reportException: ({ message, extraData }: { message: string; extraData?: { rawStack?: string } }) =>
        fault(extraData?.rawStack ?? message),
    },
    NativeMicrotasksCxx: {
      queueMicrotask: (run: () => void) => void Promise.resolve().then(run).catch(fault),
    },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: (deadline: object) => void) =>
        clock.after(1, () => run({ timeRemaining: () => 50 })),
      cancelIdleCallback: clock.cancel,
    },
    NativePerformanceCxx: {
      now: () => clock.now,
      timeOrigin: () => 0,
      getSupportedPerformanceEntryTypes: () => [],
    },
    NativeDOMCxx: { ...screen.measuring, getChildNodes: () => [], isConnected: () => true },
    NativeReactNativeFeatureFlagsCxx: {},
    HeadlessJsTaskSupport: {},
    UIManager: {},
    FrameRateLogger: null,
    RedBox: null,
  },
});
