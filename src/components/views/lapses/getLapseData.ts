import { objectsIn } from '@/core/base/json';

import { LapseCounterTexts } from './lapseCounterTexts';

interface SnapshotRow {
  /** Begins with the date and the time: "20260305_153000". */
  fileName?: string | null;
  rowData?: Record<string, number | string | null> | null;
}

export interface AlertAnswer {
  data?: SnapshotRow[] | null;
}

/** A counter that has gone up from one snapshot to the next. */
export interface Lapse {
  key: string;
  value: number | string | null | undefined;
  title: string;
  description: string;
  /** In milliseconds, as is the next. */
  dateAndTimeOfLapse: number;
  /** The midnight before. */
  dateOfLapse: number;
  date: string;
  dateWithTime: string;
  dateWithType: string;
  deliveryStationCode?: number | string | null;
}

export interface LapseSection {
  title: string;
  data: Lapse[];
}

const NO_COUNTERS = ['delivery_station_code', 'dsr', 'rep_date'];

/**
 * A courier's lapses by day: counter by counter, and of each the newest first. `stopAtFirst` is for whoever shows
 * only one.
 */
export function getLapseData({ data }: AlertAnswer, stopAtFirst = false): LapseSection[] {
  const snapshots = objectsIn(data ?? [])
    .map(toSnapshot)
    .filter(({ dateAndTimeOfLapse }) => !Number.isNaN(dateAndTimeOfLapse))
    .sort((a, b) => b.dateAndTimeOfLapse - a.dateAndTimeOfLapse);
  const counters = Object.keys(snapshots[0]?.rowData ?? {}).filter((key) => !NO_COUNTERS.includes(key));

  const sections = new Map<number, Lapse[]>();
  for (const key of counters)
    for (const [index, snapshot] of snapshots.entries()) {
      const older = snapshots[index + 1];
      if (!older || !(wholeIn(snapshot, key) > wholeIn(older, key))) continue;
      const { rowData, ...when } = snapshot;
      const lapse: Lapse = {
        key,
        value: rowData[key],
        title: LapseCounterTexts[key]?.title ?? '',
        description: LapseCounterTexts[key]?.description ?? '',
        dateWithType: `${when.dateWithTime}_${key}`,
        ...when,
      };
      sections.set(lapse.dateOfLapse, [...(sections.get(lapse.dateOfLapse) ?? []), lapse]);
      if (stopAtFirst) return toList(sections);
    }
  return toList(sections);
}

const toList = (sections: Map<number, Lapse[]>) =>
  [...sections].map(([dateOfLapse, data]) => ({ title: String(dateOfLapse), data }));

const wholeIn = ({ rowData }: ReturnType<typeof toSnapshot>, key: string) =>
  parseInt(String(rowData[key]), 10);

function toSnapshot({ fileName, rowData }: SnapshotRow) {
  const [date = '', time = ''] = (fileName ?? '').split('_');
  const [year, month, day] = [date.slice(0, 4), date.slice(4, 6), date.slice(6, 8)].map(Number);
  const [hours, minutes, seconds] = [time.slice(0, 2), time.slice(2, 4), time.slice(4, 6)].map(Number);
  return {
    rowData: rowData ?? {},
    dateAndTimeOfLapse: new Date(year!, month! - 1, day, hours, minutes, seconds).getTime(),
    dateOfLapse: new Date(year!, month! - 1, day).getTime(),
    date,
    dateWithTime: `${date}_${time}`,
    deliveryStationCode: rowData?.delivery_station_code,
  };
}
