import { expect, test } from '../fixtures';

test("the orientation follows the window's shape", async ({ app, page }) => {
  await app.start();
  await app.open('Gallery', { page: 'Errors' });
  await expect(page.getByText('PORTRAIT')).toBeAttached();

  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.getByText('LANDSCAPE')).toBeAttached();
});

test('a screen that the organisation locks cannot be printed', async ({ app, page, sandbox }) => {
  sandbox.orders.changeEntitlements({ listForScreenshots: { locked: ['HomeTabTrigger'] } });
  await app.start();
  await app.signIn();

  await page.emulateMedia({ media: 'print' });
  await expect(page.getByTestId('home-tab')).toBeHidden();
});
