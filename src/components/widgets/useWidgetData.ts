import { useEffect, useRef } from 'react';

import type { Load } from '@/components/lists/Loader';
import { LoadingState } from '@/components/lists/LoadingState';
import { useFetch } from '@/components/lists/useFetch';
import type { FetchOptions } from '@/components/lists/useLoader';
import { useTrackLoadingTime } from '@/components/logging/useTrackLoadingTime';
import type { DashboardWidgetProps } from '@/navigation/slots';

type Options<T> = FetchOptions<T> &
  Partial<Pick<DashboardWidgetProps, 'logInfo'>> & {
    /** The address that was asked, for the log. */
    serviceUrl?: string;
  };

/** `useFetch` for a widget: it also logs, once, how long the first answer took. */
export function useWidgetData<T>(load: Load<T>, { logInfo, serviceUrl, ...options }: Options<T> = {}) {
  const fetched = useFetch(load, options);
  const { endTrackLoadingTime } = useTrackLoadingTime();
  const isLogged = useRef(false);
  const hasAnswer =
    fetched.loadingState === LoadingState.FETCHED_AND_AVAILABLE ||
    fetched.loadingState === LoadingState.FETCHED_BUT_EMPTY;

  useEffect(() => {
    if (!hasAnswer || !logInfo || isLogged.current) return;
    isLogged.current = true;
    void endTrackLoadingTime({ ...logInfo, ...(serviceUrl && { additionalData: { serviceUrl } }) });
  }, [hasAnswer, logInfo, serviceUrl, endTrackLoadingTime]);

  return fetched;
}
