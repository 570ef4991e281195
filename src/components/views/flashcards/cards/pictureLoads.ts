import { createContext, use, useCallback, useEffect, useLayoutEffect, useState } from 'react';

/** A picture that neither comes nor fails hides its card no longer than this. */
const LONGEST_WAIT_MS = 10_000;

/** Counts a picture as loading, and returns the function that counts it as done. */
export const OnLoadStart = createContext<() => () => void>(() => () => {});

/** How many of a card's pictures began to load, and how many of those are done. */
export function usePictureCount() {
  const [toLoad, setToLoad] = useState(0);
  const [loaded, setLoaded] = useState(0);
  const onLoadStart = useCallback(() => {
    setToLoad((count) => count + 1);
    return () => setLoaded((count) => count + 1);
  }, []);
  return { toLoad, loaded, onLoadStart };
}

/**
 * However the wait ends, even by the picture's going, its card is told. There is only one: a picture that is tried again
 * later must not cover a card that is being read.
 */
export function useCountAsLoading(isLoading: boolean) {
  const onLoadStart = use(OnLoadStart);
  const [isAwaited, setIsAwaited] = useState(isLoading);
  if (isAwaited && !isLoading) setIsAwaited(false);

  useLayoutEffect(() => (isAwaited ? onLoadStart() : undefined), [isAwaited, onLoadStart]);

  useEffect(() => {
    if (!isAwaited) return;
    const timer = setTimeout(() => setIsAwaited(false), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isAwaited]);
}
