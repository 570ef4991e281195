import type { Lapse } from './getLapseData';

/** Tells the service which lapse the courier has been shown. */
export const trackedLapse = (
  userName: string,
  { key, title, description, date, dateWithTime, dateWithType, deliveryStationCode }: Lapse,
) => ({
  userName,
  dateWithType,
  date,
  rowData: { userName, title, description, type: key, dateWithTime, deliveryStationCode },
});

export type TrackedLapse = ReturnType<typeof trackedLapse>;
