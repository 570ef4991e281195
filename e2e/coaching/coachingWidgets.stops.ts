import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  { name: 'people to coach', user: 'mateo', shows: ['You have 3 learners to coach'] },
  {
    name: 'my people',
    user: 'mateo',
    arrange({ orders }) {
      orders.changeEntitlements({ metricsApiVersion: 'v2' });
      orders.setTeamSize(4);
    },
    shows: ['My People', '(4)', 'Reportee Tree'],
    // The figures have colours of their own, one a light yellow.
    accepts: ['ReporteeCard › Figure'],
  },
];
