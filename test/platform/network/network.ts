const listeners = new Set<(isConnected: boolean) => void>();
let connected = true;

/** Takes the device's network away, or gives it back. */
export function setConnected(next: boolean) {
  if (next === connected) return;
  connected = next;
  listeners.forEach((listener) => listener(next));
}

export const isConnected = async () => connected;

export function onConnectionChange(listener: (isConnected: boolean) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const onNetworkChange = (listener: () => void) =>
  onConnectionChange((isOnline) => isOnline && listener());
