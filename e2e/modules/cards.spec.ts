import { expect, test } from '../fixtures';

test.beforeEach(async ({ app, sandbox }) => {
  const { records } = sandbox;
  records.enrolments = records.enrolments.filter(({ moduleId }) => [119, 120, 125].includes(moduleId));
  await app.start();
  await app.signIn();
  await app.open('MaxedSingleWidgetView', { key: 2, title: 'My Modules' });
});

test('a module waits for its prerequisite', async ({ page }) => {
  const list = page.getByTestId('todo-list');
  await list.getByTestId('module-card-120').click();
  await expect(page.getByText(/pre-requisite Module Our Code of Conduct/)).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(list.getByTestId('module-card-120')).toBeVisible();
});

test('a card stays when un-enrolling fails, and goes when it succeeds', async ({ page, sandbox }) => {
  const list = page.getByTestId('todo-list');
  async function unEnrol() {
    await list.getByTestId('module-options-125').click();
    await page.getByRole('button', { name: 'Un-Enroll' }).click();
    await page.getByRole('button', { name: 'Yes' }).click();
  }

  sandbox.orders.fail(/unEnrollLearner/, 500);
  await unEnrol();
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Un-Enroll' })).toBeHidden();

  await unEnrol();
  await expect(page.getByText('Un-Enrolled successfully')).toBeVisible();
  await expect(page.getByTestId('module-card-125')).toHaveCount(0);
});
