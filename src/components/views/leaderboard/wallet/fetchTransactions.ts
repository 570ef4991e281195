import { AppConfig } from '@/core/AppConfig';
import { type DateValue } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { objectsIn } from '@/core/base/json';
import { requestList } from '@/core/http/requestList';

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

interface MonthReport {
  moduleEnrollmentRecords?: WalletTransaction[] | null;
}

/** Those of one month. */
export async function fetchTransactions(month: DateValue, signal?: AbortSignal) {
  const [fromDate, toDate] = [month.clone().startOf('month'), month.clone().endOf('month')].map((day) =>
    DateUtils.formatDateInEnglish(day),
  );
  const report = await requestList<MonthReport>(
    AppConfig.getApiUrl(`api/user/getMonthlyLearningWalletReport?fromDate=${fromDate}&toDate=${toDate}`),
    { signal },
  );
  return objectsIn(report[0]?.moduleEnrollmentRecords ?? []);
}
