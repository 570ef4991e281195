import { expect, test } from '../fixtures';

test('an update fails, is tried again, restarts the app, and is then not offered again', async ({
  app,
  page,
  sandbox,
}) => {
  const modal = page.getByTestId('update-modal');

  sandbox.orders.publishUpdate('broken');
  await app.start();
  await modal.getByRole('button', { name: 'Update Now' }).click();
  await expect(page.getByText('Something is broken. Please try again later.')).toBeVisible();

  sandbox.orders.publishUpdate('optional', { downloadMs: 0 });
  const restarted = page.waitForEvent('domcontentloaded');
  await modal.getByRole('button', { name: 'Update Now' }).click();
  await restarted;
  await page.waitForFunction(() => 'tovrin' in window);
  expect(await page.evaluate(() => window.tovrin.core.AppConfig.fetchBundleVersion())).toBe('v1.0.0.7');

  await app.open('Gallery', { page: 'Updates' });
  await page.getByRole('button', { name: 'Check for an update' }).click();
  await expect(page.getByText('App up to date.')).toBeVisible();
});
