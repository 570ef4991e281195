import { expect, test } from '../fixtures';

test('a learner follows the instructor, answers her, and leaves', async ({ app, page, sandbox }) => {
  const { orders, records } = sandbox;
  orders.startLiveSession(132);
  await app.start();
  await app.signIn();
  await page.getByRole('button', { name: 'Join', exact: true }).click();
  await expect(page.getByText('By: Tara Okafor')).toBeVisible();
  await expect(
    page.frameLocator('[data-testid=embedded-page]').getByText('Inside the Clear 500'),
  ).toBeVisible();

  const toTara = (action: number) =>
    records.runningSessions
      .get(132)!
      .classicClass!.heard.filter(
        ({ channel, message }) => channel === 'acmetara' && message.action === action,
      );

  await test.step('she writes and asks', async () => {
    orders.writeInClass('Good morning');
    await expect(page.getByRole('button', { name: 'Message 1 Tara Okafor: Good morning' })).toBeVisible();
    orders.askClass('Can you hear me?');
    await page.getByRole('button', { name: 'Yes' }).click();
    await expect.poll(() => toTara(58)).toMatchObject([{ message: { response: 1 } }]);
  });

  await test.step('only she opens the microphone', async () => {
    orders.broadcast();
    orders.switchMicrophone(true, { from: 'kenji' });
    orders.writeInClass('Hello', { from: 'kenji' });
    await expect(page.getByText('Kenji')).toBeVisible();
    await expect(page.getByText('Instructor wants you to speak')).toHaveCount(0);
    orders.switchMicrophone();
    await expect(page.getByText('Instructor wants you to speak')).toBeVisible();
  });

  await test.step('she writes to the learner alone, who answers', async () => {
    orders.writeInClass('Do you have the new price list?', { to: 'asha' });
    await page.getByRole('textbox', { name: 'Write a message' }).fill('Not yet');
    await page.getByRole('button', { name: 'Send' }).click();
    await expect.poll(() => toTara(42)).toMatchObject([{ message: { chatMessage: { message: 'Not yet' } } }]);
    await page.getByRole('button', { name: 'Back' }).click();
  });

  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
});
