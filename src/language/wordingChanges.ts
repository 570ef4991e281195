const listeners = new Set<() => void>();
let revision = 0;

/** Rises whenever a pack or the organisation's terms have been replaced. */
export const wordingRevision = () => revision;

export function onWordingChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function announceWordingChange() {
  revision += 1;
  listeners.forEach((listener) => listener());
}
