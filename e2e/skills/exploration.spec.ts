import { expect, test } from '../fixtures';

test('skills are added at their levels, and one is left again', async ({ app, page, sandbox }) => {
  const hidden = { enabled: false };
  sandbox.orders.changeEntitlements({
    dashboardConfig: { banner: hidden, learningProgress: hidden, todo: hidden },
  });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.start();
  await app.signIn();
  await expect(page.getByText('(8)')).toBeVisible();
  await button('Add Skills').click();

  for (const skillId of [19, 20, 21, 22]) await page.getByTestId(`select-skill-${skillId}`).click();
  await button('Proceed with 4 Skills').click();
  await expect(page.getByText('1. Route Planning')).toBeVisible();
  await page.getByRole('radio', { name: 'Advanced' }).click();
  await button('Proceed').click();
  await button('Yes').click();

  await expect(page.getByText('(12)')).toBeVisible();
  const added = sandbox.records.learnerSkills.slice(-4);
  expect(added.map(({ skillId, competencyLevel }) => [skillId, competencyLevel])).toEqual([
    [19, 3],
    [20, 1],
    [21, 1],
    [22, 1],
  ]);

  await button('View All, Skills').click();
  await expect(page.getByText('My Skill (12)')).toBeVisible();
  await page.getByTestId('skill-card-18').last().click();
  await button('Un-Enroll from the Skill').click();
  await button('Yes').click();
  await expect(page.getByText('My Skill (11)')).toBeVisible();
  await expect(page.getByTestId('skill-card-18').filter({ visible: true })).toHaveCount(0);
});
