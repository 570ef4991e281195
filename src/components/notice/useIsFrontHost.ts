import { useEffect, useId, useSyncExternalStore } from 'react';

import { makeListeners } from '@/core/base/makeListeners';

let hosts: string[] = [];
const { subscribe, tell } = makeListeners();

function setHosts(next: string[]) {
  hosts = next;
  tell();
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
