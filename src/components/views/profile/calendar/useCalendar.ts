import { useEffect, useMemo } from 'react';

import { failureText } from '@/components/lists/loadFailure';
import { LoadingState } from '@/components/lists/LoadingState';
import { useFetch } from '@/components/lists/useFetch';
import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import { getAllProviders } from '@/models/partners/getAllProviders';

import {
  type CalendarRecord,
  type DayMap,
  mergeEnrolledAndUpcomingModules,
  setModuleDurationBasedOnModuleType,
} from './calendarDays';

interface Answer {
  moduleItems?: CalendarRecord[] | null;
}

const hasContent = { isEmpty: () => false };

async function fetchDays(path: string, isUpcoming: boolean, options: Parameters<typeof requestJson>[1]) {
  const url = AppConfig.getApiUrl(path);
  const answer = await requestJson<Answer | null>(url, options);
  if (!Array.isArray(answer?.moduleItems)) throw new RequestError('unreadable');
  return setModuleDurationBasedOnModuleType(answer.moduleItems, isUpcoming);
}

/** The learner's own modules. The calendar can do without the partners' names. */
export function useEnrolledModules() {
  const days = useFetch(async (signal) => {
    await getAllProviders().catch(emptyFn);
    const body = [AppConfig.getAppUser()?.userId];
    return fetchDays('api/module/getAllModulesForLearnerCalendar', false, { method: 'POST', body, signal });
  }, hasContent);
  useBusEvent('refreshTodo', days.renew);
  return days;
}

/** Adds what else is to come. Until then, and without it, there are the learner's own modules. */
export function useAllModules(enrolled: DayMap) {
  const { data, failure, loadingState, renew, restart } = useFetch(
    (signal) => fetchDays('api/module/getUpcomingModules', true, { signal }),
    hasContent,
  );
  useBusEvent('refreshTodo', renew);

  useEffect(() => {
    if (!failure) return;
    return showNotice({
      text: failureText(failure),
      color: 'ALERT',
      action: { text: texts().common.tryAgainText, onPress: () => void restart() },
    });
  }, [failure, restart]);

  const modules = useMemo(
    () => (data ? mergeEnrolledAndUpcomingModules(enrolled, data) : enrolled),
    [enrolled, data],
  );
  return { modules, isLoadingUpcoming: loadingState === LoadingState.FETCHING };
}
