/*
 * Searches a team of 500 and walks down to reportees and regions and back again. The search has to
 * work on data already loaded, since no second report request may follow it. The term is typed in
 * capitals, so matching has to ignore case.
 */
import { expect, test } from '../fixtures';

test('a manager of 500 finds one of them, and every step down has its way back', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.setTeamSize(500);
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  // Screens left underneath can keep their own Back button, so the last one is taken as that of
  // the screen on top.
  const back = () => button('Back').last().click();
  const requests = () => sandbox.log.to('getOrganisationReportByUser').length;
  await app.start();
  await app.signIn('mateo');
  await app.open('MyPeopleAnalyticsView');

  await expect(page.getByText('KPI : 6.5').first()).toBeVisible();
  // Fewer than 50 buttons for 500 people means that the list renders just part of its rows.
  expect(await button('Coach Now').count()).toBeLessThan(50);
  await button('Search').last().click();
  await page.getByPlaceholder('Search').fill('LUCIE');
  await expect(page.getByText('Asha Rao')).toBeHidden();
  expect(requests()).toBe(1);

  await button('4 Reportees').click();
  await expect(page.getByText("lucie.marchand's Reportees")).toBeVisible();
  await expect(page.getByText('Felix Baumgartner-Schönfeld')).toBeVisible();
  await back();

  await button('All Reportees').click();
  await page.getByRole('radio', { name: 'Region' }).click();
  await button(/^North/).click();
  await expect(page.getByText('Learners under North')).toBeVisible();
  await back();
  await expect(button(/^South/)).toBeVisible();
});
