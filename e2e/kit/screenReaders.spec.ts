import { expect, test } from '../fixtures';

test("the document names the app's language by its standard tag", async ({ app, page }) => {
  await app.start();
  await page.evaluate(() => window.tovrin.setLanguage('in-hi'));
  await expect(page.locator('html')).toHaveAttribute('lang', 'hi');
  await app.turnRightToLeft();
  await expect(page.locator('html')).toHaveAttribute('lang', 'ar');
});

test('every spinner and progress ring has a name', async ({ app, page }) => {
  await app.start();
  for (const name of ['Progress', 'Images', 'Motion']) {
    await app.open('Gallery', { page: name });
    await expect(page.getByRole('heading', { name, exact: true }).first()).toBeVisible();
    await expect(page.locator('[role=progressbar]:not([aria-label], [aria-hidden=true])')).toHaveCount(0);
  }
});
