import { expect, test } from '../fixtures';

test('a learner searches, opens a module, and finds results and search again', async ({ app, page }) => {
  const field = page.getByTestId('search-field');
  const card = page.getByTestId('search-results-clipped').getByTestId('module-card-115');
  await app.start();
  await app.signIn();
  await app.open('SearchView');

  await field.fill('phishing');
  await field.press('Enter');
  await expect(page.getByText('1 result found for "phishing"', { exact: true })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Modules (1)' })).toBeVisible();

  await card.click();
  await expect(page.getByRole('tab', { name: 'Description' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('tab', { name: 'Description' })).toBeHidden();
  await expect(card).toBeVisible();

  await page.getByRole('button', { name: 'Clear', exact: true }).click();
  await field.click();
  await expect(page.getByRole('button', { name: 'phishing', exact: true })).toBeVisible();
});
