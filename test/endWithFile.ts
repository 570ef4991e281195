// A test file's end is the end of its app: timers that the app has left running would keep the worker alive.

type Start = (action: () => void, ms?: number, ...args: unknown[]) => NodeJS.Timeout;

const running = new Set<NodeJS.Timeout>();
let hasEnded = false;

for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = globalThis[name] as Start;
  const startForNow: Start = (...args) => {
    const timer = start(...args);
    // What a late answer still begins can't be awaited by anybody.
    if (hasEnded) timer.unref();
    else running.add(timer);
    return timer;
  };
  globalThis[name] = Object.assign(startForNow, start) as never;
}

afterAll(() => {
  hasEnded = true;
  running.forEach(clearTimeout);
});
