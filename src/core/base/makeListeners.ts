/** Those who want to hear of a change. */
export function makeListeners() {
  const listeners = new Set<() => void>();
  return {
    /** Returns the function that stops listening. */
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    // A copy, since a listener may come or go while it hears.
    tell: () => [...listeners].forEach((listener) => listener()),
  };
}
