import { SettingIds } from '../../sandbox/records/settings';
import { expect, test } from '../fixtures';

test('a mandatory coaching keeps what was learned, and lets the learner go once its module is done', async ({
  app,
  page,
  sandbox,
}) => {
  const { records, orders } = sandbox;
  records.enrolments = records.enrolments.filter(({ moduleId }) => moduleId === 121);
  orders.completeActivities([1211]);
  orders.changeEntitlements({ canShowCoachingModule: true, enableAutoStartActivity: false });
  orders.changeSetting(SettingIds.SYSTEM_CONFIGURATION, {
    kpiConfiguration: { noOfTimesLearnerSkipCoaching: 0 },
  });
  const coachingId = orders.coach({ moduleMapping: [{ moduleId: 121, skillId: null, metricId: null }] });
  const isCompleted = () => records.coachings.find((each) => each.coachingId === coachingId)!.isCompleted;
  const proceed = page.getByRole('button', { name: 'Proceed' });

  await app.start();
  await app.signIn();
  await expect(proceed).toBeDisabled();
  await page.getByRole('button', { name: /Begin now/ }).click();
  await page.getByRole('button', { name: /^Continue/ }).click();

  const container = page.getByTestId('module-container');
  await container.getByTestId('activity-row-1212').click();
  await expect.poll(() => sandbox.log.to('updateAnalytics').length).toBeGreaterThan(0);
  await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();
  await page.getByTestId('module-completion').getByRole('button', { name: 'Close' }).click();
  await container.getByRole('button', { name: 'Back' }).click();

  await expect.poll(isCompleted).toBe(true);
  expect(sandbox.log.to('resetUsersModuleProgress')).toEqual([]);
  await proceed.click();
  await expect(page.getByRole('button', { name: /^Completed/ })).toBeDisabled();
  await proceed.click();
  await expect(proceed).toBeHidden();
});
