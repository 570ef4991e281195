import { expect, test } from '../fixtures';

const SELF_RATINGS = /v1\/skill-assessments(\?|$)/;
const ASKED_OF_MANAGER = /reportee-assessments$/;

test('a learner’s ratings reach their manager, who opens the request that was pressed last', async ({
  app,
  page,
  sandbox,
}) => {
  const level = (skill: string, number: number) =>
    page.getByRole('radiogroup', { name: skill }).getByRole('radio', { name: `Level ${number}` });
  const complete = page.getByRole('button', { name: 'Complete Assessment' });
  const submit = page.getByRole('button', { name: 'Yes, Submit' });
  const submitted = page.getByText('Submitted to Manager!');
  const saves = () => sandbox.log.to(ASKED_OF_MANAGER).filter(({ method }) => method === 'POST');

  sandbox.orders.letManagersAssess();
  await app.start();
  await app.signIn();
  await app.open('PendingSkillAssessmentListView');
  await page.getByText('(+2 skills)').click();
  await level('Leading a Team', 3).click();

  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByRole('button', { name: 'Stay and Complete' }).click();
  await level('Water Testing', 2).click();
  await expect(complete).toBeDisabled();
  await level('Customer Handover', 4).click();

  sandbox.orders.fail(SELF_RATINGS, 500);
  await complete.click();
  await submit.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(page.getByText('3 / 3')).toBeVisible();
  await expect(submitted).toBeHidden();
  await complete.click();
  await submit.click();
  await expect(submitted).toBeVisible();
  await page.getByRole('button', { name: 'Go back', exact: true }).last().click();
  await expect(page.getByText('Product Knowledge')).toBeVisible();
  await expect(page.getByText('(+2 skills)')).toBeHidden();

  // Signing in anew is the manager's turn.
  await page.evaluate(() => localStorage.clear());
  await app.restart();
  await app.signIn('mateo');
  await app.open('SkillAssessmentRequestView');
  const release = sandbox.orders.hold(ASKED_OF_MANAGER);
  await page.getByText('Yuki Tanaka').click();
  await expect.poll(() => sandbox.log.to(ASKED_OF_MANAGER)).toHaveLength(1);
  await page.getByText('Tariq Aziz').click();
  await expect(page.getByText('1 / 4')).toBeVisible();
  release();
  expect(saves()).toEqual([]);

  await page.getByRole('radio', { name: 'Not Rated' }).first().click();
  await expect
    .poll(() => saves().map(({ body }) => body))
    .toMatchObject([{ status: 'IN_PROGRESS', assessmentResponsesToUpdate: [{ competencyLevel: 0 }] }]);
  await expect(page.getByRole('heading', { name: 'Tariq Aziz' })).toBeVisible();
});
