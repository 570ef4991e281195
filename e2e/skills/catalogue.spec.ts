import { expect, test } from '../fixtures';

test('from home to a skill of 300 modules, and on to one of them', async ({ app, page, sandbox }) => {
  sandbox.orders.multiplyCatalogue(2050);
  const hidden = { enabled: false };
  sandbox.orders.changeEntitlements({
    enableAutoStartActivity: false,
    dashboardConfig: { banner: hidden, learningProgress: hidden, todo: hidden },
  });
  await app.start();
  await app.signIn();
  await page.getByRole('button', { name: 'View All, Skills' }).click();
  await expect(page.getByText('My Skill (8)')).toBeVisible();
  await page.getByTestId('skill-card-11').last().click();

  const list = page.getByTestId('skill-modules');
  await expect(page.getByText('For Everyone | Field Essentials | 300 Modules')).toBeVisible();
  await expect(list.getByTestId('module-card-108')).toBeVisible();
  expect(await list.getByTestId(/^module-card-/).count()).toBeLessThan(50);

  const tabTop = async () => (await page.getByRole('tab', { name: 'Info' }).boundingBox())!.y;
  const expanded = await tabTop();
  await list.hover();
  await page.mouse.wheel(0, 400);
  await expect.poll(tabTop).toBe(expanded - 130);
  await page.mouse.wheel(0, -400);
  await expect.poll(tabTop).toBe(expanded);

  await list.getByTestId('module-card-108').click();
  await expect(page.getByTestId(/^(activity-list|module-launch)$/).first()).toBeVisible();
});
