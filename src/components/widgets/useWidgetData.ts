import { useEffect, useRef } from 'react';

import type { Load } from '@/components/lists/Loader';
import { LoadingState } from '@/components/lists/LoadingState';
import { useFetch } from '@/components/lists/useFetch';
import type { FetchOptions, FetchStatus } from '@/components/lists/useLoader';
import { useTrackLoadingTime } from '@/components/logging/useTrackLoadingTime';
import type { DashboardWidgetProps } from '@/navigation/slots';

type Logged = Partial<Pick<DashboardWidgetProps, 'logInfo'>> & {
  /** The address that was asked, for the log. */
  serviceUrl?: string;
};

type Options<T> = FetchOptions<T> & Logged;

/** `useFetch` for a widget: it also logs, once, how long the first answer took. */
export function useWidgetData<T>(load: Load<T>, { logInfo, serviceUrl, ...options }: Options<T> = {}) {
  const fetched = useFetch(load, options);
  useFirstAnswerLog(fetched, { logInfo, serviceUrl });
  return fetched;
}

/** Logs, once, how long the first answer took. For a widget whose list comes in pages. */
export function useFirstAnswerLog({ loadingState }: FetchStatus, { logInfo, serviceUrl }: Logged) {
  const { endTrackLoadingTime } = useTrackLoadingTime();
  const isLogged = useRef(false);
  const hasAnswer =
    loadingState === LoadingState.FETCHED_AND_AVAILABLE || loadingState === LoadingState.FETCHED_BUT_EMPTY;

  useEffect(() => {
    if (!hasAnswer || !logInfo || isLogged.current) return;
    isLogged.current = true;
    void endTrackLoadingTime({ ...logInfo, ...(serviceUrl && { additionalData: { serviceUrl } }) });
  }, [hasAnswer, logInfo, serviceUrl, endTrackLoadingTime]);
}
