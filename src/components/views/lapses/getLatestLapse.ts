import { DeliveryAlertApi } from './DeliveryAlertApi';
import { getLapseData } from './getLapseData';

const ROWS_READ = 10;

/** For home's alert. */
export async function getLatestLapse(signal?: AbortSignal) {
  const { data } = await DeliveryAlertApi.getAlertByUserName(signal);
  return getLapseData({ data: data?.slice(-ROWS_READ) }, true)[0]?.data[0];
}
