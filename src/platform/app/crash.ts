interface Hermes {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, reason: unknown): void;
  }): void;
}

/** A fatal error ends the app. This is the time that its report gets to leave the device. */
const LAST_WORDS_MS = 1000;

/** Reports what nobody catches, in timers, listeners and promises, for the rest of the run. */
export function onUncaughtError(report: (error: unknown) => void) {
  const handleAsUsual = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report(error);
    if (isFatal) setTimeout(() => handleAsUsual(error, isFatal), LAST_WORDS_MS);
    else handleAsUsual(error, isFatal);
  });

  // React Native itself watches promises only in development builds.
  (globalThis as { HermesInternal?: Hermes }).HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  });
}
