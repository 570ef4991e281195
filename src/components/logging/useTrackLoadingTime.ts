import { useState } from 'react';

import { type LogRecord, RemoteLogger } from './RemoteLogger';

interface LoadingTimeTracker {
  startTrackLoadingTime: () => void;
  /** Adds `timeTaken` (seconds, one decimal) to the record, logs it, and starts the clock again. */
  endTrackLoadingTime: (record?: LogRecord) => Promise<void>;
}

/** A clock that runs from the component's first drawing. Its two functions never change. */
export function useTrackLoadingTime(): LoadingTimeTracker {
  const [tracker] = useState(makeTracker);
  return tracker;
}

function makeTracker(): LoadingTimeTracker {
  let startTime = Date.now();
  const startTrackLoadingTime = () => {
    startTime = Date.now();
  };
  return {
    startTrackLoadingTime,
    async endTrackLoadingTime(record = {}) {
      record.timeTaken = Math.round((Date.now() - startTime) / 100) / 10;
      await RemoteLogger.logInfo(record);
      startTrackLoadingTime();
    },
  };
}
