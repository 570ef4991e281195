/*
 * Follows a manager from the average completion to a module's learners, then to one person's
 * modules and an export. The catalogue is multiplied by 300, so a count of rendered rows below 50
 * shows that the list draws a part of it. Going back presses the last Back button, taken as that
 * of the topmost screen.
 */
import { expect, test } from '../fixtures';

test('a manager goes from the average to the person behind it, and takes the figures away', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.multiplyCatalogue(300);
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const back = () => button('Back').last().click();
  await app.start();
  await app.signIn('mateo');
  await app.open('MyPeopleAnalyticsView');

  await button(/Everyone under me/).click();
  await expect(button(/Learners enrolled/).first()).toBeVisible();
  expect(await button(/Learners enrolled/).count()).toBeLessThan(50);
  await button('Search').last().click();
  await page.getByPlaceholder('Search for any Module').fill('code of conduct');
  await button(/^Our Code of Conduct Working/).click();

  // The wheel acts where the pointer is, so hovering over the list comes first. Scrolling has to
  // ask for the second page, at offset 10, and no more.
  await page.getByText('Enrolled on').last().hover();
  await page.mouse.wheel(0, 20_000);
  const offsets = () => sandbox.log.to('getLearnerModuleAnalytics').map(({ query }) => query.offset);
  await expect.poll(offsets).toEqual(['0', '10']);
  await back();
  await back();

  await page.getByText('Asha Rao').first().click();
  await expect(page.getByText('Welcome to Acme', { exact: true })).toBeVisible();
  await button('Download').last().click();
  await page.getByText('Export Detailed Reports').click();
  // Leaving before the message is awaited means that it has to appear on another screen than the
  // one that asked for the export.
  await back();
  await expect(page.getByText('Report downloaded successfully!')).toBeVisible({ timeout: 15_000 });
  expect(sandbox.log.to('getExportTokenStatus')).toHaveLength(2);
});
