import { expect, test } from '../fixtures';

test('a newcomer chooses role, skills and a picture, and what got lost is sent again from home', async ({
  app,
  page,
  sandbox,
}) => {
  const goOn = page.getByRole('button', { name: 'Continue' });
  const bodiesTo = (path: string) => sandbox.log.to(path).map(({ body }) => body);

  sandbox.orders.openGrowthEdition();
  sandbox.orders.makeNewLearner();
  sandbox.orders.changeUser('asha', { isUserOnboarded: false });
  await app.start();
  await app.authenticate();
  await expect(page.getByText('Hi Asha,')).toBeVisible();
  await expect(goOn).toBeDisabled();

  // A role that was found gives way to a tile.
  await page.getByPlaceholder('Search role').fill('care');
  await page.getByRole('button', { name: 'Customer Care' }).click();
  await expect(goOn).toBeEnabled();
  await page.getByRole('radio', { name: 'Sales', exact: true }).click();
  await expect(page.getByPlaceholder('Search role')).toHaveValue('');
  await goOn.click();

  await page.getByRole('button', { name: 'Remove Presenting Online' }).click();
  await page.getByPlaceholder('Search', { exact: true }).fill('Route');
  await page.getByRole('button', { name: 'Route Planning', exact: true }).click();
  await goOn.last().click();

  await page.getByRole('radio', { name: 'Avatar Setup 3' }).click();
  sandbox.orders.dropConnection('mapSpecificSkillsToUser');
  await page.getByRole('button', { name: 'Finish' }).click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect
    .poll(() => sandbox.records.learnerSkills.filter(({ userId }) => userId === 1001))
    .toHaveLength(4);

  expect(bodiesTo('v1/onboarding/status')).toEqual([
    { stepId: 1, skip: false, userAction: '{"roleSelection":1,"selectedRole":12}' },
    { stepId: 2, skip: false, userAction: '{"roleSelection":2,"selectedSkills":[15,16,12,19]}' },
    { stepId: 3, skip: false, userAction: '' },
  ]);
  expect(sandbox.records.portraits).toHaveLength(1);
});
