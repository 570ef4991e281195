import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { answerQuiz } from '../driver/answerQuiz';
import { TAP } from '../driver/tap';
import { expect, test } from '../fixtures';

const QUIZ = 1015;

test('a quiz is started, answered and submitted, shows its result, and is completed in the list', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 101, moduleType: 1 } });
  const row = page.getByTestId(`activity-row-${QUIZ}`);
  await row.click();
  await page.getByRole('button', { name: 'Start Now' }).click();

  await answerQuiz(
    page,
    quizTexts(QUIZ).map(({ right }, index) => (index === 1 ? undefined : right)),
  );
  await expect(page.getByRole('dialog')).toContainText('Question 2 remains unanswered.');
  const release = sandbox.orders.hold('submitQuizResponsesForParticipant');
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByRole('button', { name: 'Saving' })).toBeDisabled();
  release();
  await expect(page.getByText('4 / 5')).toBeVisible();

  await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('activityHeader')).toHaveCount(0);
  await expect(row).toContainText('Completed');
  expect(sandbox.log.to('submitQuizResponsesForParticipant')).toMatchObject([{ status: 200 }]);
});

test('a quiz that is mixed at each load goes on where it was, and no answer is needed where there are no options', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.addQuizModules();
  const [last, first, ...others] = quizTexts(1626);
  const card = page.getByTestId('carouselList').locator('> * > :not([inert])');
  const row = page.getByTestId('activity-row-1626');
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 162, moduleType: 1 } });
  await row.click();
  await page.getByRole('button', { name: 'Start Now' }).click();
  await card.getByText(first!.right, { exact: true }).click(TAP);
  await card.getByRole('button', { name: 'Next' }).click(TAP);
  await expect(card).toContainText(others[0]!.question);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Yes' }).click();

  await app.open('ActivitiesView', { selectedModule: { moduleId: 162, moduleType: 1 } });
  await row.click();
  for (const { question, right } of [...others, last!]) {
    await expect(card).toContainText(question);
    if (right) await card.getByText(right, { exact: true }).click(TAP);
    await card.getByRole('button', { name: /Next|Submit/ }).click(TAP);
  }
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Your Quiz result is :')).toBeVisible();
});
