/*
 * Opens a web link, checks that its page received the learner's e-mail, and follows the completion
 * to the list. The save is polled for while the link is still open, so it must come from loading
 * the page and not from leaving it. The one logged save has to carry a completion of true.
 */
import { expect, test } from '../fixtures';

test('a web link knows the learner, and is completed in the list once its page has loaded', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.completeActivities([1211]);
  sandbox.orders.answerWith('getPointsEarnedForModule', { modulePoints: 0 });
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 121, moduleType: 1 } });
  const row = page.getByTestId('activity-row-1212');
  await row.click();
  await expect(page.frameLocator('iframe').getByLabel('E-mail')).toHaveValue('asha@example.com');
  await expect
    .poll(() => sandbox.log.to('updateAnalytics'))
    .toMatchObject([{ status: 200, headers: { authtoken: btoa('true') }, body: { metaData: '' } }]);

  await page.getByRole('button', { name: 'Go back to listing' }).click();
  await expect(page.getByTestId('activityHeader')).toHaveCount(0);
  await expect(row).toContainText('Completed');
});
