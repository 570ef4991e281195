/**
 * Saves one state at a time. While a save is under way only the newest of the others waits: it holds all that the
 * ones before it held.
 */
export function makeSaver<State>(
  send: (state: State) => Promise<unknown>,
  onFailure: (error: unknown, retry: () => void) => void,
) {
  let latest: State;
  let isWaiting = false;
  let isFinishing = false;
  let running: Promise<void> | undefined;

  async function run() {
    while (isWaiting) {
      isWaiting = false;
      await send(latest).catch((error: unknown) => onFailure(error, () => save(latest)));
    }
    running = undefined;
  }

  function save(state: State) {
    if (isFinishing) return;
    latest = state;
    isWaiting = true;
    running ??= run();
  }

  /** Takes the last step when all is saved. From then on nothing is saved any more, unless it fails. */
  async function finish(lastStep: () => Promise<unknown>) {
    isFinishing = true;
    try {
      await running;
      await lastStep();
    } catch (error) {
      isFinishing = false;
      throw error;
    }
  }

  return { save, finish };
}
