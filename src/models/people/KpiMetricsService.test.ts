import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { KpiMetricsService } from './KpiMetricsService';

beforeEach(() => signIn());

test("a manager's summary keeps the direct reportees, each with the number of their own", async () => {
  const summaryItems = [
    { userId: 2, managerId: 1, isActionTaken: null },
    { userId: 3, managerId: 1, isActionTaken: true },
    { userId: 4, managerId: 2 },
  ];
  stubServer({
    'getMetricsSummary?managerId=1&managerTypeId=1&userId=0&takeCount=1&skipCount=0': () => ({
      summaryItems,
    }),
  });

  expect((await KpiMetricsService.getKPIMetricsSummary(0, 1)).summaryItems).toMatchObject([
    { userId: 2, noOfReportees: 1, canBeCoached: true },
    { userId: 3, noOfReportees: 0, canBeCoached: false },
  ]);
});

test('an empty answer is a failure', async () => {
  stubServer({ 'kpi-scores/users/1001': () => status(204) });
  await expect(KpiMetricsService.getLatestKpiForUsers()).rejects.toMatchObject({ reason: 'empty' });
});
