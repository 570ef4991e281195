import { expect, test } from '../fixtures';

test('"Read More" shows only while the lines hide something, at whatever width', async ({ app, page }) => {
  await app.start();
  await app.open('Gallery', { page: 'HtmlText' });
  const sentence = page.getByTestId('sentence');
  const readMore = sentence.getByRole('button', { name: 'Read More' });

  await expect(readMore).toBeVisible();
  await expect(page.getByTestId('short')).toHaveText('See you on Monday!');

  await page.setViewportSize({ width: 800, height: 844 });
  await expect(readMore).toBeHidden();
  await page.setViewportSize({ width: 360, height: 844 });
  await readMore.click();
  await expect(sentence).toContainText('Read Less');
});
