/*
 * Lets a learner ask for a module and a manager approve it, then has the manager put a reportee
 * into a batch. Two apps run against one sandbox, so the learner's request is there when the
 * manager opens the list. The outcome is read from the sandbox's enrolments as well as from the
 * screen.
 */
import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { AppDriver } from '../driver/AppDriver';
import { expect, test } from '../fixtures';
import { recordOf } from '../stops/params';

test('a manager’s approval enrols the learner, and a batch takes whom the manager puts there', async ({
  app,
  page,
  sandbox,
  browser,
}) => {
  const { records, orders } = sandbox;
  const enrolmentOf = (userId: number, moduleId: number) =>
    records.enrolments.find((each) => each.userId === userId && each.moduleId === moduleId);
  const detailsOf = (moduleId: number, user: string) => ({
    moduleData: recordOf('LearnerModule', moduleFor(records, moduleId, user)),
  });
  // Without exact, 'Approve' would also match the buttons that have a name after it.
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  // A page from browser.newPage() has its own context, so the two sign-ins don't share storage.
  const learner = await browser.newPage();
  const learnerApp = new AppDriver(learner, sandbox);
  await Promise.all([app.start(), learnerApp.start()]);
  await Promise.all([app.signIn('mateo'), learnerApp.signIn('asha')]);
  await learnerApp.open('ModuleDetailsView', detailsOf(117, 'asha'));
  await learner.getByRole('button', { name: 'Go to Udemy' }).click();
  await learner.getByRole('button', { name: 'Okay' }).click();
  await learner.close();

  await app.open('ApprovalModuleList');
  // The first approval fails and must leave no enrolment; the same presses are then repeated and
  // go through.
  orders.fail('approval-action');
  await button('Approve: Asha Rao').click();
  await button('Approve').click();
  await button('Close').click();
  expect(enrolmentOf(1001, 117)).toBeUndefined();
  await button('Approve: Asha Rao').click();
  await button('Approve').click();
  await expect(page.getByText('Approved', { exact: true })).toBeVisible();
  expect(enrolmentOf(1001, 117)).toBeDefined();

  await app.open('ModuleDetailsView', detailsOf(105, 'mateo'));
  await page.getByTestId('BatchesTabView').click();
  await button('Enroll My Reportees').first().click();
  await button('Enroll: Wei Chen').click();
  await expect(button('Enroll: Wei Chen')).toBeDisabled();
  // With no enrolment the value is undefined, which fails the comparison too.
  expect(enrolmentOf(2006, 105)?.batchId).toBeGreaterThan(0);
});
