import { useEffect, useState } from 'react';

import { LoadingState } from '@/components/lists/LoadingState';

const ARRIVAL_MS = 1000;

/** A tab of the chat shows that it is coming for a moment, though its messages are there already. */
export function useArrival() {
  const [loadingState, setLoadingState] = useState<LoadingState>(LoadingState.FETCHING);
  useEffect(() => {
    const timer = setTimeout(() => setLoadingState(LoadingState.FETCHED_AND_AVAILABLE), ARRIVAL_MS);
    return () => clearTimeout(timer);
  }, []);
  return loadingState;
}
