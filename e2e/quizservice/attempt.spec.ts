import { quizTexts, SERVICE_SAVE } from '../../sandbox/quizzes/quizTexts';
import { expect, test } from '../fixtures';

const QUIZ = 1153;

test('every answer counts though a save fails; the result is shown, and the activity is completed in the list', async ({
  app,
  page,
  sandbox,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // The cards beside the current one are built too, but out of a screen reader's reach.
  const option = (name: string) =>
    page.getByTestId('questionCarousel').getByRole('radio', { name, exact: true });
  const questions = quizTexts(QUIZ);
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 115, moduleType: 1 } });
  const row = page.getByTestId(`activity-row-${QUIZ}`);
  await row.click();
  await button('Start Quiz').click();

  // A click on a card that is still moving would have the test's own scrolling compete with the pager's.
  const firstOptionLeft = async () => Math.round((await page.getByRole('radio').first().boundingBox())!.x);
  await expect(option(questions[0]!.right)).toBeVisible();
  const restingLeft = await firstOptionLeft();
  for (const [index, { right }] of questions.entries()) {
    await expect(page.getByText(`Question ${index + 1}/6`)).toBeVisible();
    await expect.poll(firstOptionLeft, { intervals: [50] }).toBe(restingLeft);
    await option(right).click();
    await expect(option(right)).toBeChecked();
    if (index === 1) {
      // A swipe's save is silent, and so is its failure.
      sandbox.orders.fail(SERVICE_SAVE);
      await page.mouse.wheel(300, 0);
    } else if (index < 5) await button('Next').click();
  }
  await button('Submit Quiz').click();
  await button('Yes').click();
  await expect(page.getByText('Questions Attempted : 6 out of 6')).toBeVisible();
  expect(sandbox.log.to(SERVICE_SAVE).filter(({ status }) => status === 500)).toHaveLength(1);

  await button('Back To Module').click();
  await expect(page.getByTestId('quiz-layout')).toHaveCount(0);
  await expect(row).toContainText('Completed');
});
