/*
 * Opens an article, marks it as done, rates it in the dialog that follows, and opens it again to
 * see that completion was kept. The expected title is taken from the sandbox's records, so the
 * test needn't repeat it. The review is compared once the thank-you message is visible, so its
 * request has to be logged by then.
 */
import { expect, test } from '../fixtures';

test('an article is read, marked as done and rated; opened again, it reads completed', async ({
  app,
  page,
  sandbox,
}) => {
  const open = () => app.open('ArtifactView', { artifact: { moduleId: 'artifact-4' } });
  await app.start();
  await app.signIn();
  await open();

  const content = page.getByTestId('artifact-content');
  const title = sandbox.records.artifacts.find(({ id }) => id === 'artifact-4')!.title;
  await expect(content.frameLocator('iframe').getByRole('heading', { name: title })).toBeVisible();
  await page.getByRole('button', { name: 'Mark as done' }).click();

  const dialog = page.getByRole('dialog');
  await expect(dialog.getByRole('textbox')).toBeFocused();
  // No star is chosen yet, so Submit has to be disabled even though the comment box has the focus.
  await expect(dialog.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await dialog.getByRole('radio', { name: '4 out of 5' }).click();
  await dialog.getByRole('textbox').fill('Used it on my next visit.');
  await dialog.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Thank you for your rating')).toBeVisible();
  // includeHidden makes the count cover buttons hidden from assistive technology, so zero means
  // that the button is gone and not merely covered by the dialog.
  await expect(page.getByRole('button', { name: 'Rating and Comments', includeHidden: true })).toHaveCount(0);
  expect(sandbox.log.to('artifacts/addreviews')).toMatchObject([
    { status: 200, body: { artifactId: 'artifact-4', rating: 4, comments: 'Used it on my next visit.' } },
  ]);

  await open();
  await expect(page.getByRole('button', { name: 'Completed', exact: true })).toBeEnabled();
});
