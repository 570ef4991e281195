import { expect, test } from '../fixtures';

test('a passed quiz stands in the log, and takes the learner onto the podium', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  await page.getByRole('tab', { name: 'Leaderboard' }).click();
  const ownEntry = page.getByText('Asha Rao').last();
  await expect(page.getByRole('button', { name: 'Leaderboard Rank 4' })).toHaveCount(2);

  sandbox.orders.passQuiz(1015);
  await ownEntry.click();
  await expect(page.getByText('Passed the quiz "Check What You Know" in "Fire Safety Basics"')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Leaderboard Rank 3' })).toHaveCount(1);
});

test('the badges come first where the organisation wants it, and lead to the ranks', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.openContests('badges');
  const badges = page.frameLocator('iframe').getByText('Your badges');
  const ranks = page.getByText('This quarter');
  await app.start();
  await app.signIn();

  // As from a notification, before the tab has ever been shown.
  await app.open('ContestView');
  await expect(badges).toBeVisible();
  await page.getByRole('tab', { name: 'Leaderboard' }).last().click();
  await expect(ranks).toBeVisible();
  await expect(badges).toBeHidden();

  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Leaderboard' }).last().click();
  await expect(badges).toBeVisible();
});

test('without ranks, the way back from the badges leads home', async ({ app, page, sandbox }) => {
  sandbox.orders.openContests('badges', true);
  await app.start();
  await app.signIn();
  await page.getByRole('tab', { name: 'Badges' }).click();
  await expect(page.frameLocator('iframe').getByText('Your badges')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
});

test('what is paid into the wallet shows in it', async ({ app, page, sandbox }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  sandbox.orders.openWallet();
  await app.start();
  await app.signIn();
  await app.open('MyWalletView');
  await button('Recharge').click();
  await page.getByRole('textbox', { name: 'Recharge Amount' }).fill('500');
  await button('Proceed').click();
  const gateway = page.getByTestId('embedded-page').contentFrame();
  await gateway.getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(page.getByText(/recharged with 500 Coins/)).toBeVisible();
  await button('Ok').click();
  await expect(page.getByText('512.5').filter({ visible: true })).toBeVisible();
});
