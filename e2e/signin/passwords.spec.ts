import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const PASSWORD = 'river-stone-7';
const BROKEN = 'Something is broken. Please try again later.';

async function submit(page: Page, password = PASSWORD, confirmation = password) {
  await page.getByTestId('new-password').fill(password);
  await page.getByTestId('confirm-password').fill(confirmation);
  await page.getByTestId('confirm-password').press('Enter');
}

async function acknowledge(page: Page, text: string | RegExp) {
  await expect(page.getByText(text)).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(page.getByText(text)).toBeHidden();
}

test('a reset link: unlike passwords, the default one, an empty answer, success', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  const ssoUrl = sandbox.orders.passwordResetLink('asha');
  await app.open('LoginView', { ssoUrl });

  await submit(page, PASSWORD, 'river-stone-8');
  await expect(page.getByRole('alert')).toHaveText('Passwords does not match.');
  await submit(page, 'Welcome@Acme');
  await acknowledge(page, "The password can't be the same as the default password.");
  sandbox.orders.answerWith('account/resetPassword', false);
  await submit(page);
  await acknowledge(page, BROKEN);

  await submit(page, `${PASSWORD} `, PASSWORD);
  await expect(page.getByRole('alert')).toHaveText('Password updated Successfully.');
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
  expect(sandbox.log.to('account/resetPassword')).toHaveLength(3);
  expect(sandbox.records.users.find(({ userName }) => userName === 'asha')?.password).toBe(`${PASSWORD} `);

  await page.evaluate((link) => window.tovrin.receiveLink(link), ssoUrl);
  await acknowledge(page, 'This password reset link has already been used.');
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
});

test('a welcome link signs in, and its password waits until the server is known', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  sandbox.orders.fail(/getAuthUrl/i);
  await app.open('LoginView', { ssoUrl: sandbox.orders.welcomeLink('asha') });
  await acknowledge(page, BROKEN);

  const release = sandbox.orders.hold('validateWelcomeEmailLink');
  await submit(page);
  await expect(page.getByRole('button', { name: 'Resetting Password' })).toBeDisabled();
  release();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  expect(sandbox.log.to('validateWelcomeEmailLink')).toMatchObject([{ status: 200 }]);
});

test('a link of another kind does not take the place of the reset link', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('LoginView', { ssoUrl: sandbox.orders.passwordResetLink('asha') });
  await expect(page.getByTestId('new-password')).toBeVisible();
  await page.evaluate(() => window.tovrin.receiveLink('http://localhost:4000/web/#!/module/101'));
  await submit(page);
  await expect(page.getByRole('alert')).toHaveText('Password updated Successfully.');
});

test('an expired welcome link is explained', async ({ app, page, sandbox }) => {
  const ssoUrl = sandbox.orders.welcomeLink();
  sandbox.orders.expireTokens();
  await app.start();
  await app.open('LoginView', { ssoUrl });
  await acknowledge(page, /this link has expired/);
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
});

test('the default password is replaced, even when the sign-in fails once after it', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.authenticate('diego');
  sandbox.orders.breakJson('finalizeAuthentication');
  await submit(page);
  await acknowledge(page, BROKEN);
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
});

test('a link that arrives after "Go Back" sets the password of its own user', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.authenticate('diego');
  await page.getByRole('button', { name: 'Go Back' }).click();
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
  await page.evaluate((link) => window.tovrin.receiveLink(link), sandbox.orders.passwordResetLink('asha'));
  await submit(page);
  await expect(page.getByRole('alert')).toHaveText('Password updated Successfully.');
  expect(sandbox.records.users.filter(({ password }) => password === PASSWORD)).toMatchObject([
    { userName: 'asha' },
  ]);
});
