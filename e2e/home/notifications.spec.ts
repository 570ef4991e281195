import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const title = (page: Page) => page.getByRole('heading', { name: /^Notifications/ });
const bell = (page: Page) => page.getByRole('button', { name: /^Notifications/ });

test('the bell leads to the list, where a swipe deletes and the count follows', async ({ app, page }) => {
  await app.start();
  await app.signIn();
  await expect(bell(page)).toHaveAccessibleName(/3/);
  await bell(page).click();
  await expect(title(page)).toHaveText('Notifications (3)');

  const row = page.getByTestId('notification').filter({ hasText: 'is due tomorrow' });
  // Beside the middle, where a mouse finds the refresh button.
  await row.hover({ position: { x: 320, y: 35 } });
  const { x, y } = (await row.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + 240, y + 35, { steps: 10 });
  await page.mouse.up();
  await page.getByLabel('Delete').first().click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(row).toHaveCount(0);
  await expect(title(page)).toHaveText('Notifications (2)');

  await page.goBack();
  await expect(bell(page)).toHaveAccessibleName(/2/);
});

test('the second page comes by scrolling, and only its long text has an arrow', async ({ app, page }) => {
  await app.start();
  await app.signIn();
  await app.open('NotificationView');
  const long = page
    .getByTestId('notification')
    .filter({ hasText: `You've completed the journey "Welcome & First` });
  await page.getByTestId('notification').first().hover();
  await page.mouse.wheel(0, 1000);
  await expect(page.getByTestId('notification')).toHaveCount(15);
  await expect(page.getByLabel('Read More')).toHaveCount(1);

  await long.getByLabel('Read More').click();
  await expect.poll(async () => (await long.boundingBox())!.height).toBeGreaterThanOrEqual(110);
  await long.getByLabel('Read Less').click();
  await expect.poll(async () => (await long.boundingBox())!.height).toBeLessThan(80);
  await expect(long.getByLabel('Read More')).toBeVisible();
});

test('the row that was pressed last is at the top at the next visit', async ({ app, page }) => {
  // Low enough for the first page alone to scroll.
  await page.setViewportSize({ width: 390, height: 500 });
  await app.start();
  await app.signIn();
  await app.open('NotificationView');
  await page.getByRole('button', { name: /^Protecting Customer Data/ }).click();
  await app.open('HomeTabTrigger');
  await expect(title(page)).toHaveCount(0);

  await app.open('NotificationView');
  const list = page.getByTestId('notification-list');
  await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(130);
});
