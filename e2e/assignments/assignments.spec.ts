import { expect, test } from '../fixtures';

const NOTE = 'I replaced both filters.\n\nThe water is safe to drink.';
const SAVE = 'saveParticipantAssignmentResponse';

test('an answer reads saved only once the server has it; it is there again later, and is handed in', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.extendDueDate(112);
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 112, moduleType: 1 } });
  const row = page.getByTestId('activity-row-1122');
  const field = page.getByPlaceholder('Enter your answer');
  const save = page.getByTestId('saveAnswer');
  async function enter() {
    await row.click();
    await expect(page.getByTestId('rubricElement-1')).toBeVisible();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  async function leave() {
    await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();
    await expect(page.getByTestId('activityHeader')).toHaveCount(0);
  }

  await enter();
  await field.fill(NOTE);
  sandbox.orders.fail(SAVE);
  await save.click();
  await expect(page.getByText('Saving response failed')).toBeVisible();
  await expect(save).toHaveText('Save');
  sandbox.orders.fail(SAVE);
  await leave();
  await enter();
  await expect(field).toHaveValue(NOTE);
  await save.click();
  await expect(save).toHaveText('Saved');

  await leave();
  await enter();
  await expect(field).toHaveValue(NOTE);
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByTestId('assignmentSubmitted')).toBeVisible();
  await expect(field).toHaveCount(0);
  await expect(page.getByText('The water is safe to drink.')).toBeVisible();
  expect(sandbox.log.to(SAVE)).toMatchObject([
    { status: 500 },
    { status: 500 },
    { status: 200, body: { assignmentStatus: 1 } },
    { status: 200, body: { assignmentStatus: 2 } },
  ]);

  await leave();
  await expect(row).toContainText('Completed');
});
