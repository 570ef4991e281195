/**
 * A function that runs a task unless one of the same name is under way: on a slow line people press again. The server
 * would refuse to do it twice, and they would read of a failure.
 */
export function makeGate() {
  const underWay = new Set<unknown>();
  return async function unlessUnderWay<T>(name: unknown, task: () => Promise<T>): Promise<T | undefined> {
    if (underWay.has(name)) return undefined;
    underWay.add(name);
    try {
      return await task();
    } finally {
      underWay.delete(name);
    }
  };
}
