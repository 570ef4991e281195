const listeners = new Set<(url: string) => void>();

export function onLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** A link that is followed in a browser loads the page anew: this is the only way into the running app. */
export function receiveLink(url: string) {
  [...listeners].forEach((listener) => listener(url));
}
