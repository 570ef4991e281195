let running: Promise<unknown> | undefined;

/** The save that a quiz makes as its screen goes. */
export function keepClosingSave(save: Promise<unknown>) {
  running = save.catch(() => {});
}

/** Whoever comes straight back must not be given the answers as they were before that save. */
export const afterClosingSave = async () => void (await running);
