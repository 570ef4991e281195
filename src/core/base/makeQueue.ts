/** A function that runs tasks one after the other. One that fails holds up none behind it. */
export function makeQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function inTurn<T>(task: () => T | Promise<T>): Promise<T> {
    const turn = last.then(task);
    last = turn.catch(() => {});
    return turn;
  };
}

/** One queue for each name. */
export function makeQueues() {
  const queues = new Map<string, ReturnType<typeof makeQueue>>();
  return function inTurnOf<T>(name: string, task: () => T | Promise<T>): Promise<T> {
    const inTurn = queues.get(name) ?? makeQueue();
    queues.set(name, inTurn);
    return inTurn(task);
  };
}
