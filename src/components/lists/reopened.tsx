import { createContext, type PropsWithChildren, use, useEffect, useRef, useState } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { useBusEvent } from '@/core/state/useBusEvent';

/** How often a notification has led back to the screen around. */
const ReopenedContext = createContext(0);

/** Around each screen of the main stack: all that its lists and fetches show is read anew when it is reopened. */
export function Reopenable({ route, children }: PropsWithChildren<{ route: string }>) {
  const [count, setCount] = useState(0);
  useBusEvent('screenReopened', (name) => {
    if (name === route) setCount((before) => before + 1);
  });
  return <ReopenedContext value={count}>{children}</ReopenedContext>;
}

/** For what a screen has read without `useFetch` or `usePagedList`, which see to it themselves. */
export function useOnReopened(renew: () => unknown) {
  const count = use(ReopenedContext);
  const seen = useRef(count);
  const latest = useLatestCallback(renew);
  useEffect(() => {
    if (seen.current !== count) latest();
    seen.current = count;
  }, [count, latest]);
}
