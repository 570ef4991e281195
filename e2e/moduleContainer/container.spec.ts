import { expect, test } from '../fixtures';

test("a learner does a module's last activity, is told the points, and finds it gone from the to-do list", async ({
  app,
  page,
  sandbox,
}) => {
  const { records, orders } = sandbox;
  records.enrolments = records.enrolments.filter(({ moduleId }) => [119, 121].includes(moduleId));
  orders.completeActivities([1211]);
  // A row that starts by itself would race the tap.
  orders.changeEntitlements({ enableAutoStartActivity: false });
  await app.start();
  await app.signIn();
  await app.open('MaxedSingleWidgetView', { key: 2, title: 'My Modules' });

  const toDo = page.getByTestId('todo-list');
  const container = page.getByTestId('module-container');
  await toDo.getByTestId('module-card-121').click();
  await container.getByTestId('activity-row-1212').click();
  // The link counts as done once its page has loaded.
  await expect.poll(() => sandbox.log.to('updateAnalytics').length).toBeGreaterThan(0);
  await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();

  const dialogue = page.getByTestId('module-completion');
  await expect(dialogue).toContainText(/You earned 15 Points/i);
  await dialogue.getByRole('button', { name: 'Close' }).click();
  await expect(dialogue).toBeHidden();
  await expect(container.getByTestId('activity-row-1212')).toContainText('Completed');

  await container.getByRole('button', { name: 'Back' }).click();
  await expect(container).toHaveCount(0);
  await expect(toDo.getByTestId('module-card-119')).toBeVisible();
  await expect(toDo.getByTestId('module-card-121')).toHaveCount(0);
});
