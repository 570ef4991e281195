export const isConnected = async (): Promise<boolean> => navigator.onLine;

export function onConnectionChange(listener: (isConnected: boolean) => void): () => void {
  const tell = () => listener(navigator.onLine);
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}

/** A browser says nothing of a change from one network to another. */
export const onNetworkChange = (listener: () => void) =>
  onConnectionChange((isOnline) => isOnline && listener());
