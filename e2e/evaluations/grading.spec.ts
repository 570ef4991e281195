import { expect, test } from '../fixtures';

test('a manager grades an answer by its rubric, and the lists behind follow', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn('mateo');
  await app.open('PendingAssessmentFeedbacks');
  await page.getByRole('button', { name: 'Evaluate, Site Report: Green Valley School' }).click();
  await page.getByRole('button', { name: 'Evaluate, Kwame Boateng' }).click();

  const gradingPage = page.getByTestId('embedded-page').contentFrame();
  await gradingPage.getByRole('button', { name: 'Grade by rubrics' }).first().click();
  const first = page.getByRole('textbox', { name: /Names all three/ });
  await first.fill('11');
  await expect(first).toHaveValue('');
  await first.fill('10');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(gradingPage.getByText('Grade: 6')).toBeVisible();
  expect(sandbox.log.to('saveGrade').at(-1)?.body).toMatchObject({ scores: [10, null] });

  // While it fades, the sheet still takes the presses.
  await expect(first).toBeHidden();
  await gradingPage.getByRole('button', { name: 'Open the score sheet' }).click();
  await page.getByRole('button', { name: 'Kwame Boateng', exact: true }).click();
  await expect(page.getByText('6', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: /^Evaluate, 02/ }).click();
  // Asked from here, the sheet below is returned to.
  await page
    .getByTestId('embedded-page')
    .last()
    .contentFrame()
    .getByRole('button', { name: 'Open the score sheet' })
    .click();
  await expect(page.getByTestId('embedded-page')).toHaveCount(1);
});
