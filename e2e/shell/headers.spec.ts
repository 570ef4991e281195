import { expect, test } from '../fixtures';

test.beforeEach(async ({ app }) => {
  await app.start();
  await app.signIn();
});

test('search opens in place of the title and takes fast typing whole; the filter sheet opens', async ({
  app,
  page,
}) => {
  const filterCategories = [{ fieldName: 'Location', options: [{ label: 'Rotterdam' }] }];
  await app.open('TeamView', {
    title: 'Night shift',
    enableSearch: true,
    enableFilter: true,
    filterCategories,
  });
  const title = page.getByRole('heading', { name: 'Night shift' });

  await page.getByTestId('Search-Icon').click();
  await expect(page.getByRole('searchbox')).toBeFocused();
  await page.keyboard.type('forklift licence renewal');
  await expect(page.getByRole('searchbox')).toHaveValue('forklift licence renewal');
  await expect(title).toBeHidden();

  await page.getByLabel('Clear', { exact: true }).click();
  await expect(title).toBeVisible();
  await page.getByTestId('Filter-Icon').click();
  await expect(page.getByText('Rotterdam')).toBeVisible();
});

test('the notifications have no back arrow, and are left by the arrow at the end', async ({ app, page }) => {
  await app.open('NotificationView');
  const title = page.getByRole('heading', { name: /^Notifications/ });
  await expect(title).toBeVisible();
  await expect(page.getByLabel('Back', { exact: true })).toHaveCount(0);

  await page.getByLabel('Close', { exact: true }).click();
  await expect(title).toBeHidden();
  await expect(page.getByTestId('home-tab')).toBeVisible();
});
