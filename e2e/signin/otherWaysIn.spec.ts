import type { Page } from '@playwright/test';

import type { Sandbox } from '../../sandbox/makeSandbox';
import type { AppDriver } from '../driver/AppDriver';
import { expect, test } from '../fixtures';

const SINGLE_CLIENT = { ISSPECIFIC: 'true', SERVER: 'http://localhost:4000/', DBPOINTER: 'acme' };
const EXTERNAL = { ...SINGLE_CLIENT, THIRD_PARTY_SSO: 'http://localhost:4000/partner/signOn' };

const form = (page: Page) => page.getByTestId('sign-in-form');
const home = (page: Page) => page.getByTestId('home-tab');
const receiveLink = (page: Page, link: string) =>
  page.evaluate((url) => window.tovrin.receiveLink(url), link);

async function signInAs(page: Page, userName: string, password: string) {
  await page.getByTestId('username').fill(userName);
  await page.getByTestId('password').fill(password);
  await page.getByTestId('password').press('Enter');
}

test('each refusal has its sentence, also the second time, and the typed texts stay', async ({
  app,
  page,
  sandbox,
}) => {
  const refuse = (authFailureReasonCode: number) => () =>
    sandbox.orders.answerWith('securesignin', { authResult: false, authFailureReasonCode });
  await app.start();
  await page.getByTestId('username').fill('asha');
  await page.getByTestId('password').fill('asha1234');
  await page.clock.install();

  for (const [arrange, sentence] of [
    [refuse(1), 'Username or password does not match.'],
    [refuse(1), 'Username or password does not match.'],
    [refuse(8), 'Your account is locked. Please contact your Administrator.'],
    [refuse(99), 'Something went wrong. Contact System administrator'],
    [
      () => sandbox.orders.unauthorized('securesignin'),
      'Sorry! Your session timed out. Re-login to continue.',
    ],
  ] as const) {
    arrange();
    await page.getByRole('button', { name: 'Sign in', exact: true }).click();
    await expect(page.getByRole('alert')).toHaveText(sentence);
    await page.clock.fastForward(10_000);
    await expect(page.getByRole('alert')).toBeHidden();
  }
  await signInAs(page, 'helen', 'helen1234');
  await expect(page.getByRole('alert')).toHaveText('You dont have permission to login');
});

for (const [kind, ending, path, settings] of [
  ['externalSignOn', '', 'partner/signOn', EXTERNAL],
  ['hrToken', '/HRMS', 'hr/checkToken', { ...EXTERNAL, ENV: 'gatohax' }],
] as const) {
  test(`${path} vouches for a user, and never sees the token of the session before`, async ({
    app,
    page,
    sandbox,
  }) => {
    await app.start(
      { ...settings },
      `/?link=tovrin://auth/${sandbox.orders.signInToken('asha', kind)}${ending}`,
    );
    await expect(home(page)).toBeVisible();
    const ssoUrl = `tovrin://auth/${sandbox.orders.signInToken('tara', kind)}${ending}`;
    await app.open('LoginView', { ssoUrl });

    await expect
      .poll(() => sandbox.log.to('securesignin').map(({ body }) => body))
      .toMatchObject(['asha', 'tara'].map((UserName) => ({ UserName, Password: '', authManager: 10000 })));
    expect(sandbox.log.to(path).map(({ headers }) => headers['access-token'])).toEqual([
      undefined,
      undefined,
    ]);
  });
}

test('the look-up and the change to learner mode are plain requests', async ({ app, page, sandbox }) => {
  await app.start();
  await signInAs(page, 'tara', 'tara1234');
  await expect(home(page)).toBeVisible();
  for (const path of ['getAuthUrl', 'api/account/updateUserSession']) {
    const [request] = sandbox.log.to(path);
    expect([request?.status, request?.query, request?.headers['x-requested-with']]).toEqual([
      200,
      {},
      undefined,
    ]);
  }
});

test.describe('a start without a network', () => {
  async function restartOffline(app: AppDriver, sandbox: Sandbox, allowOffline: boolean) {
    sandbox.orders.changeEntitlements({ allowOffline });
    await app.start();
    await app.signIn();
    // The page itself must still load.
    await app.page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { get: () => false }));
    await app.restart();
  }

  test('resumes the stored session where the organisation allows it', async ({ app, page, sandbox }) => {
    await restartOffline(app, sandbox, true);
    await expect(page.getByText('Offline Modules', { exact: true })).toBeVisible();
    expect(sandbox.log.to('refreshToken')).toEqual([]);
  });

  test('says so and offers to try again elsewhere', async ({ app, page, sandbox }) => {
    await restartOffline(app, sandbox, false);
    for (const next of ['Try Again', 'Sign in']) {
      await expect(page.getByTestId('unanswered-sign-in')).toContainText('You are offline!');
      await page.getByRole('button', { name: next }).click();
    }
    await expect(form(page)).toBeVisible();
  });
});

test('a reset link ends the automatic sign-in that it meets', async ({ app, page, sandbox }) => {
  await app.start();
  await app.signIn();
  sandbox.orders.delay('refreshToken', 60_000);
  const resuming = page.waitForRequest(/refreshToken/);
  await app.restart();
  const request = await resuming;

  await receiveLink(page, sandbox.orders.passwordResetLink('mateo'));
  await expect(page.getByRole('button', { name: 'Reset Password' })).toBeVisible();
  await expect.poll(() => request.failure()).not.toBeNull();
});

test("a guest's registration isn't repeated when the session is renewed", async ({ app, page, sandbox }) => {
  await app.start();
  await expect(form(page)).toBeVisible();
  await receiveLink(page, sandbox.orders.guestLink(104));
  await page.getByRole('button', { name: 'Login Now' }).click();
  await signInAs(page, 'asha', 'asha1234');
  // The sign-in has ended only when the link's module has opened over home.
  await expect(home(page)).toBeAttached();
  await expect(home(page)).toBeHidden();

  await app.open('LoginView', { isAutoLogin: true });
  await expect.poll(() => sandbox.log.to('refreshToken')).toHaveLength(1);
  await expect(home(page)).toBeVisible();
  expect(sandbox.log.to('registerAndGetGuestUrl')).toHaveLength(1);
});
