import { TovrinErrorTypes } from '@/core/tables/errorTypes';
import { onUncaughtError } from '@/platform/app/crash';

import { RemoteLogger } from './RemoteLogger';

/**
 * Logs the errors that no boundary sees: those of timers, listeners and promises. Call it once, at start.
 * They bring no error screen, because leaving that screen ends the session.
 */
export function startCrashLogging() {
  // A development build shows them itself.
  if (__DEV__) return;

  let lastStack: string | undefined;
  onUncaughtError((error) => {
    // A timer that fails on every round is worth one record.
    const stack = error instanceof Error ? `${error.message}\n${error.stack}` : undefined;
    if (stack && stack === lastStack) return;
    lastStack = stack;
    RemoteLogger.logError({
      componentName: 'App',
      error,
      params: { tovrinErrorType: TovrinErrorTypes.DEFAULT },
    });
  });
}
