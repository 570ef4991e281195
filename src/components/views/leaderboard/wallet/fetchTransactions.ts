import { AppConfig } from '@/core/AppConfig';
import { type DateValue } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';

/** An enrolment that has moved money. */
export interface WalletTransaction {
  moduleId: number;
  moduleName?: string | null;
  moduleType?: number | null;
  isComplete?: boolean | null;
  /** Above 0 it was paid into the wallet, and `enrollmentCost` doesn't count. */
  rewardPoint?: number | null;
  enrollmentCost?: number | null;
}

type MonthReport = { moduleEnrollmentRecords?: WalletTransaction[] | null }[];

/** Those of one month. */
export async function fetchTransactions(month: DateValue, signal?: AbortSignal) {
  const [fromDate, toDate] = [month.clone().startOf('month'), month.clone().endOf('month')].map((day) =>
    DateUtils.formatDateInEnglish(day),
  );
  const report = await requestJson<MonthReport>(
    AppConfig.getApiUrl(`api/user/getMonthlyLearningWalletReport?fromDate=${fromDate}&toDate=${toDate}`),
    { signal },
  );
  if (!Array.isArray(report)) throw new RequestError('unreadable');
  return objectsIn(report[0]?.moduleEnrollmentRecords ?? []);
}
