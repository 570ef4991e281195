import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { ModuleTypes } from '../../sandbox/records/modules';
import { answerQuiz } from '../driver/answerQuiz';
import { signInAs } from '../driver/signInAs';
import { expect, test } from '../fixtures';

const QUIZ = 1015;

test('answers that outlive their session arrive as their learner’s, whoever signs in before', async ({
  app,
  page,
  sandbox,
}) => {
  const arrived = () => sandbox.log.to(/submitQuizResponses|updateAnalytics/);
  const form = page.getByTestId('sign-in-form');
  const row = page.getByTestId(`activity-row-${QUIZ}`);
  const openModule = () =>
    app.open('ActivitiesView', { selectedModule: { moduleId: 101, moduleType: ModuleTypes.SELFPACED } });

  await app.start();
  await app.signIn();
  await openModule();
  await row.click();
  await page.getByRole('button', { name: 'Start Now' }).click();
  await answerQuiz(
    page,
    quizTexts(QUIZ).map(({ right }) => right),
  );
  sandbox.orders.endSessions();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(form).toBeVisible();

  await signInAs(page, 'mateo');
  await expect(page.getByTestId('home-tab')).toBeVisible();
  expect(arrived().filter(({ status }) => status !== 401)).toEqual([]);
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(form).toBeVisible();

  sandbox.log.clear();
  await signInAs(page, 'asha');
  await expect.poll(() => arrived().length).toBeGreaterThan(1);
  expect(arrived()[0]).toMatchObject({ path: expect.stringContaining('submitQuiz'), status: 200 });
  expect(new Set(arrived().map(({ userName }) => userName))).toEqual(new Set(['asha']));
  await openModule();
  await expect(row).toContainText('Completed');
});
