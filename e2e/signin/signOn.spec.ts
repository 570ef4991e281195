import type { Page } from '@playwright/test';

import type { AppDriver, Settings } from '../driver/AppDriver';
import { expect, test } from '../fixtures';

const USER_REFERENCE = 'fetchAuthTypeInfoFromUserRef';
const SINGLE_CLIENT = { ISSPECIFIC: 'true', SERVER: 'http://localhost:4000/', DBPOINTER: 'acme' };

const form = (page: Page) => page.getByTestId('sign-in-form');
const home = (page: Page) => page.getByTestId('home-tab');
const sheet = (page: Page) => page.getByTestId('sign-on-sheet');
const pageButton = (page: Page, name: string) =>
  page.getByTestId('embedded-page').contentFrame().getByRole('button', { name });

const byLink = (link: string) => `/?link=${encodeURIComponent(link)}`;
const receiveLink = (page: Page, link: string) =>
  page.evaluate((url) => window.tovrin.receiveLink(url), link);

async function openWebSignIn(app: AppDriver, settings?: Settings) {
  await app.start({ ENABLE_OTP_LOGIN: 'true', ...settings });
  await app.page.getByRole('button', { name: 'Login with mobile' }).click();
}

test.describe('links', () => {
  test('a sign-in link opens home, also behind a short link and a second time', async ({
    app,
    page,
    sandbox,
  }) => {
    const link = sandbox.orders.shortLink(sandbox.orders.signInLink('asha'));
    await app.start({ APP_DOMAIN_URLS: 'localhost' }, byLink(link));
    await expect(home(page)).toBeVisible();
    await receiveLink(page, link);
    await expect.poll(() => sandbox.log.to('refreshToken')).toHaveLength(1);
    await expect(home(page)).toBeVisible();
    expect(sandbox.log.to(USER_REFERENCE)).toHaveLength(1);
  });

  test('after a failed sign-in links are still heard, but no stranger brings a token', async ({
    app,
    page,
    sandbox,
  }) => {
    await app.start({ ALLOW_LOGIN: 'false' }, byLink('tovrin://auth/spent'));
    await expect(page.getByRole('alert')).toBeVisible();
    await page.getByTestId('username').fill('asha');
    await page.getByTestId('password').fill('wrong');
    await page.getByTestId('password').press('Enter');
    await expect(page.getByRole('alert')).toHaveText('Username or password does not match.');

    const strangersToken = sandbox.orders.signInToken('mateo');
    await receiveLink(page, `https://evil.example/auth/${strangersToken}/`);
    await expect(page.getByRole('alert')).toBeHidden();
    await receiveLink(page, sandbox.orders.signInLink('asha'));
    await expect(home(page)).toBeVisible();
    expect(JSON.stringify(sandbox.log.to('getAuthUrl'))).not.toContain(strangersToken);
  });

  test('a link without a token resumes the stored session, once', async ({ app, page, sandbox }) => {
    await app.start();
    await app.signIn();
    const target = 'http://127.0.0.1:4000/classroom/liveprovider/getmeetinglink/77';
    await app.start({}, byLink(target));
    await expect(home(page)).toBeVisible();
    await app.open('LoginView', {
      ssoUrl: 'https://acme.example.com/#!/l/home',
      useLoginCredentials: true,
      isAutoLogin: true,
    });
    await expect.poll(() => sandbox.log.to('refreshToken').length).toBe(2);
    await expect(page.getByTestId('sign-in-loader')).toBeHidden();
    await expect(home(page)).toBeVisible();
    expect(sandbox.log.to('refreshToken')).toHaveLength(2);
  });

  test('a link to the sign-in page opens it, and closing it leaves the form', async ({ app, page }) => {
    await app.start({ ALLOW_LOGIN: 'false' }, byLink('http://localhost:4000/pages/sign-on/?from=mail'));
    await expect(page.getByTestId('embedded-page')).toHaveAttribute('src', /from=mail$/);
    await sheet(page).getByRole('button', { name: 'Back' }).click();
    await expect(sheet(page)).toBeHidden();
    await expect(form(page)).toBeVisible();
  });
});

test.describe('the web sign-in', () => {
  for (const [button, path, body] of [
    ['Continue as Asha', USER_REFERENCE, { isTovrinToken: true, isFromMobile: true }],
    ['Use my password', 'securesignin', { UserName: 'asha' }],
    ['Use an authorisation code', 'performOAuth', { authCode: expect.any(String) }],
  ] as const) {
    test(`"${button}" opens home`, async ({ app, page, sandbox }) => {
      await openWebSignIn(app, { ...SINGLE_CLIENT, ALLOW_OAUTH: 'true' });
      await pageButton(page, button).click();
      await expect(home(page)).toBeVisible();
      await expect(sheet(page)).toBeHidden();
      expect(sandbox.log.to(path).map((request) => request.body)).toMatchObject([body]);
    });
  }

  test('opens by itself where the edition says so; a refusal and an error end at the form', async ({
    app,
    page,
  }) => {
    await app.start({ ALLOW_LOGIN: 'false', DEFAULT_TO_WEBPAGE: 'true', ENABLE_OTP_LOGIN: 'true' });
    await pageButton(page, 'Use an expired token').click();
    await expect(sheet(page)).toBeHidden();
    await expect(page.getByRole('alert')).toBeVisible();

    await page.getByRole('button', { name: 'Login with mobile' }).click();
    await pageButton(page, 'Fail registration').click();
    await expect(page.getByRole('alert')).toHaveText('Registration is closed.');
    await expect(form(page)).toBeVisible();
  });

  test("a stranger's page that it has been led to signs nobody in", async ({ app, page, sandbox }) => {
    const message = JSON.stringify({
      type: 'tovrin_authToken',
      authToken: sandbox.orders.signInToken('mateo'),
    });
    await page.route('http://stranger.example/', (route) =>
      route.fulfill({
        contentType: 'text/html',
        body: `<script>parent.postMessage(${JSON.stringify(message)}, '*')</script>`,
      }),
    );
    await openWebSignIn(app);
    const posted = page.evaluate(
      () => new Promise((heard) => addEventListener('message', ({ origin }) => heard(origin))),
    );
    await pageButton(page, 'Continue as Asha').evaluate(() => location.assign('http://stranger.example/'));
    expect(await posted).toBe('http://stranger.example');
    await expect(sheet(page)).toBeVisible();

    await sheet(page).getByRole('button', { name: 'Back' }).click();
    await expect(sheet(page)).toBeHidden();
    expect(sandbox.log.to(USER_REFERENCE)).toEqual([]);
  });
});
