import { expect, test } from '../fixtures';

test('a first journey is joined, stands on home at once, and can be left again', async ({
  app,
  page,
  sandbox,
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const onHome = page.getByRole('button', { name: /^Phishing Drill/ });
  sandbox.records.journeys = sandbox.records.journeys.filter(
    ({ journeyName }) => journeyName === 'Phishing Drill',
  );
  await app.start();
  await app.signIn('tara');
  await press(/^Start a new journey/);
  await press('Enroll Now');
  await press('Yes, Enroll');
  await expect(page.getByRole('button', { name: 'Enrolled', exact: true })).toBeDisabled();
  await press('Back');

  await onHome.click();
  expect(sandbox.log.to('api/journey/search')).toHaveLength(1);
  sandbox.orders.fail('unAssignJourneyToUser');
  for (const notice of ['Something went wrong', undefined]) {
    await press('Un-Enroll');
    await press('Yes, Un-Enroll');
    if (notice) await expect(page.getByText(notice)).toBeVisible();
  }
  await expect(page.getByText('Start a new journey')).toBeVisible();
  await expect(onHome).toBeHidden();
});

test('the catalogue comes in three pages, and a filter asks anew', async ({ app, page, sandbox }) => {
  const searches = () => sandbox.log.to('api/journey/search');
  await app.start();
  await app.signIn();
  await app.open('SelfEnrolableJourneysListView');
  await page.getByText('Sell More Service Plans').hover();
  sandbox.orders.fail('api/journey/search');
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    const retry = page.getByText('Try Again', { exact: true });
    if (await retry.isVisible()) await retry.click();
    await expect(page.getByText('First Aid for Field Teams')).toBeInViewport({ timeout: 200 });
  }).toPass();
  expect(searches().map(({ query }) => query.offset)).toEqual(['0', '10', '10', '20']);

  await page.getByRole('button', { name: /Filter/ }).click();
  await page.getByText('Working Safely').click();
  await page.getByText('Leading a Team').click();
  await page.getByRole('tab', { name: 'Duration' }).click();
  await page.getByText('>30 days').click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('Leading for the First Time')).toBeVisible();
  expect(searches().at(-1)).toMatchObject({
    query: { offset: '0' },
    body: { skillFilterValue: [18, 11], durationFilterValue: [3], tagFilterValue: [] },
  });
  await expect(page.getByRole('button', { name: /Filter/ })).toContainText('3');
});
