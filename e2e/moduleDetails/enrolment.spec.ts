import { expect, test } from '../fixtures';

test('a learner who is short of coins recharges, pays and is enrolled', async ({ app, page, sandbox }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  sandbox.orders.openWallet();
  await app.start();
  await app.signIn();
  await app.open('ModuleDetailsView', { moduleData: { moduleId: 135 }, isFromNotification: true });

  await button('Enroll Now').click();
  await expect(button('Enroll')).toBeDisabled();
  await button('Recharge').click();
  await page.getByRole('textbox', { name: 'Recharge Amount' }).fill('50');
  await button('Proceed').click();

  const gateway = page.getByTestId('embedded-page').contentFrame();
  await expect(gateway.getByText('50 Coins')).toBeVisible();
  const balance = page.waitForEvent(
    'requestfinished',
    (request) => request.method() === 'GET' && /WalletHighlights/.test(request.url()),
  );
  await gateway.getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(page.getByText(/recharged with 50 Coins/)).toBeVisible();
  await balance;
  await button('Ok').click();

  await button('Enroll Now').click();
  await expect(page.getByText('32.5', { exact: true })).toBeVisible();
  await button('Enroll').click();
  await expect(button('Learn Now')).toBeVisible();
});
