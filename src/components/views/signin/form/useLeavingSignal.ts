import { useEffect, useRef } from 'react';

/** Gives the signal that is aborted when the view goes: a late answer must then lead nowhere. */
export function useLeavingSignal() {
  const leaving = useRef<AbortController>(undefined);
  useEffect(() => {
    const controller = new AbortController();
    leaving.current = controller;
    return () => controller.abort();
  }, []);
  return () => leaving.current?.signal;
}
