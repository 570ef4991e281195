import { expect, test } from '../fixtures';

test('a learner opens their classroom from their modules, looks for the pre-reads, and gives up the seat', async ({
  app,
  page,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const card = page.getByTestId('module-card-139');
  await app.start();
  await app.signIn();
  await app.open('MaxedSingleWidgetView', { key: 16, title: 'Enrolled Modules' });
  await card.click();

  await expect(button('Join Now').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Training Materials' }).click();
  await expect(page.getByText('Pre-Reads')).toBeVisible();

  await page.getByRole('tab', { name: 'Info Details' }).click();
  await button('Un-Enroll').click();
  await button('Yes').click();
  await expect(page.getByText('Un-Enrolled successfully')).toBeVisible();
  await expect(card).toHaveCount(0);
});
