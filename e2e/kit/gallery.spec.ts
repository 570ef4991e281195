import { expect, test } from '../fixtures';

for (const direction of ['ltr', 'rtl']) {
  test(`every page of the gallery draws without an error, ${direction}`, async ({
    app,
    page,
    pageErrors,
  }) => {
    test.slow();
    await app.start();
    if (direction === 'rtl') await app.turnRightToLeft();
    await expect(page.locator('html')).toHaveAttribute('dir', direction);

    await app.open('Gallery');
    const entries = page.getByTestId('gallery-page').getByRole('button');
    await expect(entries.filter({ hasText: 'Buttons' })).toBeVisible();

    for (const name of await entries.allTextContents()) {
      await test.step(name, async () => {
        await app.open('Gallery', { page: name });
        // A page that can't be found shows the list of pages, under another title.
        await expect(page.getByRole('heading', { name, exact: true }).first()).toBeVisible();
        // Much is drawn only after the first layout, or when a picture or an answer has come.
        await page.waitForTimeout(300);
        await expect(page.getByTestId('errorScreen')).toHaveCount(0);
        expect(pageErrors).toEqual([]);
      });
    }
  });
}

test('an edition with a coloured page writes its ordinary text nearly black', async ({ app, page }) => {
  await app.start({ THEME_NAME: 'Raradavudozevudo' });
  await expect(page.getByText('User ID')).toHaveCSS('color', 'rgb(19, 25, 29)');
});

test('a yellow edition writes its tags and buttons dark', async ({ app, page }) => {
  await app.start({ THEME_NAME: 'Faliriv' });
  await app.open('Gallery', { page: 'Labels' });
  await expect(page.getByText('Compulsory')).not.toHaveCSS('color', 'rgb(255, 255, 255)');
  await app.open('Gallery', { page: 'Buttons' });
  await expect(page.getByText('Approve')).not.toHaveCSS('color', 'rgb(255, 255, 255)');
  await expect(page.getByText('Delete')).toHaveCSS('color', 'rgb(255, 255, 255)');
});
