/** Whoever waits does nothing more in this run. */
export function restart() {
  location.reload();
  return new Promise<void>(() => {});
}
