import { swipeUp } from '../driver/swipeUp';
import { expect, test } from '../fixtures';

test.use({ hasTouch: true });

test('the fourth of five attachments opens at its own page, is leafed through, and has its neighbours', async ({
  app,
  page,
}) => {
  await app.start();
  await app.signIn();
  await app.open('Gallery', { page: 'Attachments' });
  await page.getByRole('button', { name: 'Spare_Parts.pdf', exact: true, disabled: false }).last().click();
  const firstPage = page.getByRole('img', { name: 'Page 1 of 40', exact: true });
  await expect(firstPage).toBeInViewport({ ratio: 0.99 });

  await swipeUp(firstPage);
  await expect(page.getByText('2 of 40', { exact: true })).toBeVisible();
  await expect(page.getByRole('img', { name: 'Page 2 of 40', exact: true })).toBeInViewport({ ratio: 0.99 });

  await page.getByRole('tab', { name: 'Page 5 of 5' }).click();
  await expect(page.getByText('No preview available for zip format')).toBeInViewport();
});
