import { expect, test } from '../fixtures';

test('a skill is rated by dragging, and confirmed only once the server has the rating', async ({
  app,
  page,
  sandbox,
}) => {
  const card = page.getByTestId('my-skill-18');
  const submit = page.getByRole('button', { name: 'Yes, Submit' });
  const levelThree = page.getByRole('radio', { name: 'Level 3' });
  const confirmation = page.getByText('Assessment Completed!');

  sandbox.orders.openGrowthEdition();
  sandbox.records.learnerSkills = sandbox.records.learnerSkills.filter(({ skillId }) => skillId === 18);
  await app.start();
  await app.signIn();
  await app.open('MaxedSingleWidgetView', { key: 17, title: 'My Skills' });
  await card.getByRole('button', { name: 'Take a Skill Assessment' }).click();
  await expect(submit).toBeDisabled();

  await page.getByTestId('level-bar').dragTo(levelThree, { sourcePosition: { x: 30, y: 22 } });
  await expect(levelThree).toBeChecked();

  sandbox.orders.fail(/v1\/skill-assessments(\?|$)/, 500);
  await submit.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(levelThree).toBeChecked();
  await expect(confirmation).toBeHidden();

  await submit.click();
  await expect(confirmation).toBeVisible();
  await page.getByRole('button', { name: 'Go back', exact: true }).click();
  await expect(confirmation).toBeHidden();
  await expect(card.getByTestId('text-initial-level')).toHaveText('Level3');
});
