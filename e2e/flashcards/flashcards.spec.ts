import { swipeUp } from '../driver/swipeUp';
import { TAP } from '../driver/tap';
import { expect, test } from '../fixtures';

test.use({ hasTouch: true });

test('a question holds the deck until it is answered; the score card leads on, and the list reads completed', async ({
  app,
  page,
  sandbox,
}) => {
  // A card to read, then a mandatory question with an explanation.
  sandbox.orders.changeActivity(1023, { skippedCards: 1, volume: 2 });
  await page.clock.install();
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 102, moduleType: 1 } });
  const row = page.getByTestId('activity-row-1023');
  await row.click();
  await expect(page.getByRole('listitem').first()).toBeVisible();

  const deck = page.getByTestId('carouselList');
  await swipeUp(deck);
  await expect(page.getByText('This is a mandatory question. Please answer to move forward')).toBeVisible();
  await expect(deck).toHaveCSS('overflow-y', 'hidden');
  await page.getByRole('radio', { name: /That sounds frustrating/ }).click(TAP);
  await page.getByRole('button', { name: 'Submit' }).click(TAP);
  await expect(page.getByText('View Explanation')).toBeAttached();
  await page.clock.fastForward(3000);
  const explanation = page.getByRole('dialog', { name: 'Explanation' });
  await explanation.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(sandbox.log.to('saveQuestionResponse/102302')).toMatchObject([
    { status: 200, body: { isCorrect: true, score: 10 } },
  ]);

  await swipeUp(deck);
  await expect(page.getByRole('heading', { name: 'You scored' })).toBeVisible();
  await expect(page.getByTestId('totalScore')).toHaveText('10');
  await page.getByTestId('nextActivity').click(TAP);
  await expect(page.getByTestId('scoreCard')).toHaveCount(0);
  await expect(row).toContainText('Completed');
});
