export interface Heartbeat {
  /** The first beat comes one period from now. Starting again replaces the running one. */
  start(): void;
  stop(): void;
}

interface Rhythm {
  seconds: number;
  /** Counts each period from the end of the last beat's promise, so that beats never overlap. */
  afterAnswer?: boolean;
}

/** Calls `beat` again and again. One that fails doesn't end the rhythm: `beat` reports what is worth it. */
export function createHeartbeat({ seconds, afterAnswer }: Rhythm, beat: () => unknown): Heartbeat {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function start() {
    stop();
    const ownTimer = setTimeout(async () => {
      if (!afterAnswer) start();
      try {
        await beat();
      } catch {
        // The next beat is the retry.
      }
      // An answer that comes after a stop or a new start must not arm anything.
      if (timer === ownTimer) start();
    }, seconds * 1000);
    timer = ownTimer;
  }

  function stop() {
    clearTimeout(timer);
    timer = undefined;
  }

  return { start, stop };
}
