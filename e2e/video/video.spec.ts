import { expect, test } from '../fixtures';

test('a video asks its question, is watched to its end, and is completed in the list', async ({
  app,
  page,
  sandbox,
}) => {
  // A real clip plays. Each step waits for a state that stays, so a busy machine only makes it longer.
  test.slow();
  sandbox.orders.changeVideo(1014, { clip: 'practice' });
  sandbox.orders.moveVideoQuestion(10141, 1500);
  sandbox.orders.moveVideoQuestion(10142, 0);
  sandbox.orders.answerVideoQuestions([10142]);
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 101, moduleType: 1 } });
  const row = page.getByTestId('activity-row-1014');
  await row.click();

  const question = page.getByTestId('videoQuestion');
  async function answer(option: string) {
    await question.getByText(option).click();
    await question.getByRole('button', { name: 'Submit' }).click();
  }
  await answer('Squeeze the handle');
  await question.getByRole('button', { name: 'Retake the question' }).click();
  await answer('Pull the pin');

  await page.getByRole('button', { name: 'Play again' }).waitFor();
  await expect(page.getByTestId('answeredMarker')).toHaveCount(2);
  await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();
  await page.getByTestId('activityHeader').waitFor({ state: 'detached' });
  await expect(row).toContainText('Completed');

  const answers = [
    { answer: 1, isCorrect: false, isRewatched: false },
    { answer: 2, isCorrect: true, isRewatched: false },
  ];
  await expect
    .poll(() => sandbox.log.to('submitInteractiveVideoResponse'))
    .toMatchObject([
      { status: 200, body: { questionId: 10141, userResponseMetadata: JSON.stringify(answers) } },
    ]);
  await expect
    .poll(() => sandbox.log.to('updateAnalytics'))
    .toMatchObject([{ status: 200, headers: { authtoken: btoa('true') } }]);
});
