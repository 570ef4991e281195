import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const home = (page: Page) => page.getByTestId('home-tab');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const consentButton = (page: Page, name: string) =>
  page.getByTestId('embedded-page').contentFrame().getByRole('button', { name });

test('a mobile number is confirmed once, through every failure, and the terms follow even after a restart', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.requireMobileCheck();
  sandbox.orders.requireTerms();
  sandbox.orders.changeUser('asha', { mobileNumber: '' });
  await app.start();
  await app.authenticate();

  const number = page.getByTestId('mobile-number');
  await expect(number).toHaveValue('91');
  await expect(button(page, 'Send OTP')).toBeDisabled();
  await number.fill('+91 98765 43210');
  sandbox.orders.fail('otp-for-two-factor-auth');
  await button(page, 'Send OTP').click();
  await expect(page.getByRole('alert')).toHaveText('Something went wrong');
  await button(page, 'Send OTP').click();
  await expect(page.getByText('(+919876543210)')).toBeVisible();

  const code = page.getByTestId('code');
  await code.fill('135');
  await expect(button(page, 'Verify OTP')).toBeDisabled();
  await code.fill('1357');
  await button(page, 'Verify OTP').click();
  await expect(page.getByRole('alert')).toHaveText("The code doesn't match.");
  await expect(code).toHaveValue('');
  sandbox.orders.fail('2468/verify');
  await page.keyboard.type('2468');
  await button(page, 'Verify OTP').click();
  await expect(page.getByRole('alert')).toHaveText('Something went wrong');

  sandbox.orders.fail('saveBasicUserDetails', 400, { message: 'This number belongs to a colleague.' });
  await page.keyboard.type('2468');
  await button(page, 'Verify OTP').click();
  await expect(page.getByRole('alert')).toHaveText('This number belongs to a colleague.');
  await code.fill('2468');
  await button(page, 'Verify OTP').click();
  await expect(button(page, 'I accept')).toBeVisible();
  await app.restart();
  await button(page, 'I accept').click();
  await expect(home(page)).toBeVisible();
  expect(sandbox.records.users.find(({ userName }) => userName === 'asha')?.mobileNumber).toBe(
    '919876543210',
  );

  await app.restart();
  await expect(home(page)).toBeVisible();
});

test('another code comes after a minute, and back leads to the number only when confirmed', async ({
  app,
  page,
  sandbox,
}) => {
  await page.clock.install();
  sandbox.orders.requireMobileCheck();
  await app.start();
  await app.authenticate();
  await button(page, 'Send OTP').click();
  await expect(button(page, 'Resend OTP')).toBeDisabled();
  await page.clock.fastForward(60_000);
  await button(page, 'Resend OTP').click();
  await expect(button(page, 'Resend OTP')).toBeDisabled();
  await expect.poll(() => sandbox.log.to('otp-for-two-factor-auth')).toHaveLength(2);

  await button(page, 'Back').click();
  await button(page, 'No').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.goBack();
  await button(page, 'Yes').click();
  await expect(page.getByTestId('mobile-number')).toHaveValue('919800000001');
  await expect(button(page, 'Send OTP')).toBeEnabled();
});

test('neither a restart nor a link leads round the mobile check, but logging out leaves it', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.requireMobileCheck();
  await app.start();
  await app.authenticate();
  await expect(button(page, 'Send OTP')).toBeVisible();
  await app.restart();
  await expect(button(page, 'Send OTP')).toBeVisible();
  await page.evaluate((link) => window.tovrin.receiveLink(link), sandbox.orders.guestLink(104));
  await page.keyboard.press('Escape');

  await button(page, 'Log out').click();
  await expect(page.getByTestId('username')).toBeEditable();
  await app.restart();
  await expect(page.getByTestId('username')).toBeEditable();
});

test('the terms show until accepted, filled in as far as the server tells', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.requireTerms();
  sandbox.orders.fail('getUserDefinedFieldsbyIds');
  await app.start();
  await app.authenticate();
  await expect(page.getByRole('alert')).toHaveText('Failed fetching All UDFs');
  await expect(page.getByTestId('terms')).toContainText(/Welcome Asha, and .* chosen for\s+and are/);

  await app.restart();
  await expect(page.getByTestId('terms')).toContainText('chosen for Field Staff and are');
  expect(await page.evaluate(() => 'employee_band' in window.tovrin.core.AppConfig.getAppUser()!)).toBe(
    false,
  );
  await button(page, 'I accept').click();
  await expect(home(page)).toBeVisible();

  await app.restart();
  await expect(home(page)).toBeVisible();
});

test('cookies are asked about until they are accepted; closing the sheet rejects them', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.requireCookieConsent();
  await app.start();
  for (const refusal of [consentButton(page, 'Reject cookies'), button(page, 'Close')]) {
    await app.authenticate();
    await refusal.click();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(page.getByTestId('username')).toBeEditable();
  }

  await app.authenticate();
  await consentButton(page, 'Accept cookies').click();
  await expect(home(page)).toBeVisible();
  await app.restart();
  await expect(home(page)).toBeVisible();
});

test('cookies are asked about after a second factor too', async ({ app, page, sandbox }) => {
  sandbox.orders.requireCookieConsent();
  await app.start();
  await app.authenticate('kenji');
  await page.getByTestId('code').fill('2468');
  await button(page, 'Verify OTP').click();
  await consentButton(page, 'Accept cookies').click();
  await expect(home(page)).toBeVisible();
});
