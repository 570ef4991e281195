import { inDays } from './dates';

/** A courier's counters at one moment, in the delivery service's field names. Some are texts. */
interface Snapshot {
  /** Begins with the date and the time: "20260305_153000_dsr.csv". */
  fileName: string;
  rowData: Record<string, number | string>;
}

const snapshot = (daysAgo: number, time: string, counters: Record<string, number | string>): Snapshot => {
  const date = inDays(-daysAgo).slice(0, 10).replaceAll('-', '');
  return {
    fileName: `${date}_${time}_dsr.csv`,
    rowData: {
      delivery_station_code: 'BLR3',
      dsr: '98.4%',
      rep_date: date,
      total_invalid_scans: 0,
      total_bad_scans: '1',
      dfs_count: 0,
      refused_doorstep_delivery: 0,
      hygiene_issue: 0,
      ...counters,
    },
  };
};

/** Oldest first: ten snapshots of two weeks, with five lapses on three days. */
export const makeDeliveryAlerts = () => [
  snapshot(14, '090000', {}),
  snapshot(13, '153000', {}),
  snapshot(11, '101500', { total_bad_scans: '2' }),
  snapshot(9, '153000', { total_bad_scans: '2' }),
  snapshot(8, '120000', { total_bad_scans: '2', dfs_count: 1 }),
  snapshot(6, '183000', { total_bad_scans: '2', dfs_count: 1 }),
  snapshot(4, '111000', { total_bad_scans: '2', dfs_count: 1 }),
  snapshot(3, '153000', { total_bad_scans: '4', dfs_count: 1, hygiene_issue: 1 }),
  snapshot(1, '091500', { total_bad_scans: '4', dfs_count: 1, hygiene_issue: 1 }),
  snapshot(1, '174500', { total_bad_scans: '4', dfs_count: 2, hygiene_issue: 1 }),
];
