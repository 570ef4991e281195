import type { Records } from '../../sandbox/records/makeRecords';
import { latestReportOf } from '../../sandbox/records/performance';
import type { Stop } from '../stops/Stop';

const asha = (records: Records) => ({
  reporteeItem: { userId: 1001, userName: 'Asha Rao' },
  kpiMetricSummaryItem: { ...latestReportOf(records, 1001), canBeCoached: true },
  preferredUDFsOfUser: 'South | Senior technician',
});

export const stops: Stop[] = [
  {
    name: 'the latest week',
    user: 'mateo',
    route: 'MetricsView',
    params: asha,
    shows: ['Final Score : 6.5', 'Customer Rating (of 5)', 'Coach Now'],
  },
  {
    name: 'week by week',
    user: 'mateo',
    route: 'MetricsView',
    params: asha,
    steps: [{ press: 'Historical Report' }, { press: '4 WEEKS' }, { press: '16 Weeks' }],
    shows: ['Weekly report :', 'Total Score across months :'],
  },
];
