/** A function that runs tasks one after the other. One that fails holds up none behind it. */
export function makeQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function inTurn<T>(task: () => T | Promise<T>): Promise<T> {
    const turn = last.then(task);
    last = turn.catch(() => {});
    return turn;
  };
}
