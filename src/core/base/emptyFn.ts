/** The callback for an outcome that nobody needs. */
export const emptyFn = (..._ignored: unknown[]) => {};
