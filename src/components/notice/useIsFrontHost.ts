import { useEffect, useId, useSyncExternalStore } from 'react';

let hosts: string[] = [];
const listeners = new Set<() => void>();

function setHosts(next: string[]) {
  hosts = next;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether the caller was mounted after all other hosts, and so lies in front of them. */
export function useIsFrontHost() {
  const id = useId();
  useEffect(() => {
    setHosts([...hosts, id]);
    return () => setHosts(hosts.filter((other) => other !== id));
  }, [id]);
  return useSyncExternalStore(subscribe, () => hosts.at(-1) === id);
}
