import { expect, test } from '../fixtures';

test('a manager takes a seat, opens the classroom, and moves to another batch', async ({
  app,
  page,
  sandbox,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // The details below the change of batch show them too.
  const seats = (count: number) => page.getByText(`Seats available: ${count}`, { exact: true }).last();
  await app.start();
  await app.signIn('mateo');
  await app.open('ModuleDetailsView', { moduleData: { moduleId: 105 }, isFromNotification: true });
  await button('Enroll Now').click();
  await expect(seats(4)).toBeVisible();
  await expect(seats(9)).toBeVisible();

  const release = sandbox.orders.hold(/enrolltoClassroomModule/);
  // The latest batch stands first: Delhi.
  await button('Enroll Now').first().click();
  await expect(page.getByText('Enrolling', { exact: true })).toBeVisible();
  release();
  await button('Learn Now').click();
  await expect(page.getByText('Delhi, Two Mornings').last()).toBeVisible();

  await button('Change Batch').click();
  await button('Enroll Now').click();
  await expect(seats(3)).toBeVisible();
  await expect(seats(9)).toBeVisible();
  await button('Learn Now').click();
  await expect(page.getByText('Pune, Full Day').last()).toBeVisible();
});
