import type { Page } from '@playwright/test';

import type { AppDriver } from '../driver/AppDriver';
import { expect, test } from '../fixtures';

const SENT = 'Password reset instructions sent on email and registered mobile number.';
const LOOK_UP = 'ForgotPasswordService';
const RECOVERY = 'secureRecoverPassword';
const REGISTRATION = 'registerAndGetGuestUrl';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const notice = (page: Page) => page.getByRole('alert');
const home = (page: Page) => page.getByTestId('home-tab');
const providerPage = (page: Page) => page.getByTestId('embedded-page').contentFrame();

async function recover(page: Page, credential: string) {
  await button(page, 'Forgot Credentials?').click();
  await field(page, 'Enter your User ID').fill(credential);
  await button(page, 'Send Password').click();
}

async function signIn(page: Page, password = 'asha1234') {
  await field(page, 'User ID').fill('asha');
  await field(page, 'Password').fill(password);
  await button(page, 'Sign in').click();
}

async function chooseOrganisation(page: Page, address = 'acme.example.com') {
  await field(page, 'Enter Organization URL').fill(address);
  await button(page, 'Next').click();
}

async function openOrganisation(app: AppDriver) {
  await app.start();
  await button(app.page, 'Sign in with Organization account').click();
  await chooseOrganisation(app.page);
  await expect(app.page.getByTestId('organization-sign-in')).toBeVisible();
}

test.describe('recovery', () => {
  test('ends alike for a known and an unknown user, and survives a failure', async ({
    app,
    page,
    sandbox,
  }) => {
    await app.start();
    await recover(page, 'nobody');
    await expect(notice(page)).toHaveText(SENT);
    expect(sandbox.log.to(RECOVERY)).toEqual([]);

    await button(page, 'Forgot Credentials?').click();
    await field(page, 'Enter your User ID').fill('  ');
    await expect(button(page, 'Send Password')).toBeDisabled();
    await page.keyboard.press('Enter');
    await expect(notice(page)).toHaveText('Please Enter your User ID');

    await field(page, 'Enter your User ID').fill('asha@example.com');
    await page.getByRole('radio', { name: 'I know my email' }).click();
    await expect(field(page, 'Enter your Email')).toBeFocused();
    sandbox.orders.fail(RECOVERY);
    await button(page, 'Send Password').click();
    await expect(notice(page)).toContainText('Something went wrong');
    await button(page, 'Send Password').click();
    await expect(notice(page)).toHaveText(SENT);
    await expect(page.getByTestId('sign-in-form')).toBeVisible();
    expect(sandbox.log.to(RECOVERY)[1]?.body).toEqual({
      userName: '',
      email: 'asha@example.com',
      clientIdentifier: '',
    });
  });

  test('a single-client build asks its own server, which may want a code', async ({ app, page, sandbox }) => {
    await app.start({ ISSPECIFIC: 'true', SERVER: 'http://localhost:4000/', DBPOINTER: 'acme' });
    await recover(page, 'kenji');
    await expect(page.getByText(/Resend OTP in/)).toBeVisible();
    expect(sandbox.log.to(LOOK_UP)).toEqual([]);
    expect(sandbox.log.to(RECOVERY)[0]?.body).toMatchObject({ userName: 'kenji', clientIdentifier: 'acme' });
  });

  for (const { ENV, label, send, sent } of [
    { ENV: 'hodalex', label: 'Enter your Email', send: 'Send Password', sent: { email: '1234567890123456' } },
    {
      ENV: 'gizonan',
      label: 'Enter your mobile number',
      send: 'Send Password',
      sent: { userName: '1234567890123456' },
    },
    {
      ENV: 'jiruvaslife',
      label: 'Enter your User ID',
      send: 'Send OTP',
      sent: { userName: '1234567890123456' },
    },
    {
      ENV: 'guthunmipenir',
      label: 'Enter your User ID',
      send: 'Send Password',
      sent: { userName: '123456789012345' },
    },
  ])
    test(`asks in its own way in the edition ${ENV}`, async ({ app, page, sandbox }) => {
      await app.start({ ENV });
      await page.getByRole('button', { name: /^Forg[eo]t/ }).click();
      await field(page, label).pressSequentially('1234567890123456');
      await button(page, send).click();
      await expect(notice(page)).toHaveText(SENT);
      expect(sandbox.log.to(LOOK_UP)[0]?.body).toEqual({ userName: '', email: '', dbpointer: '', ...sent });
    });

  test('"Go Back" ends a request under way', async ({ app, page, sandbox }) => {
    await app.start();
    await page.route(`**/${LOOK_UP}*`, () => {});
    await recover(page, 'kenji');
    await expect(button(page, 'Sending')).toBeDisabled();
    const dropped = page.waitForEvent('requestfailed', (request) => request.url().includes(LOOK_UP));
    await button(page, 'Go Back').click();
    await dropped;
    await expect(page.getByTestId('sign-in-form')).toBeVisible();
    await expect(notice(page)).toBeHidden();
    expect(sandbox.log.to(RECOVERY)).toEqual([]);
  });
});

test.describe('a guest link', () => {
  test.beforeEach(async ({ app, sandbox }) => {
    await app.start();
    await app.open('LoginView', { ssoUrl: sandbox.orders.guestLink(104) });
  });

  test('needs a name and a valid address', async ({ page, sandbox }) => {
    await field(page, 'Email').fill('Priya@Northwind.example');
    await expect(button(page, 'Get Started')).toBeDisabled();
    await page.keyboard.press('Enter');
    await expect(page.getByText('Invalid email or display name!')).toBeVisible();
    await button(page, 'Ok').click();

    await field(page, 'Display Name').fill('Priya Nair');
    await button(page, 'Get Started').click();
    await expect(home(page)).toBeAttached();
    expect(sandbox.log.to(REGISTRATION)[0]?.body).toMatchObject({
      userName: 'Priya@Northwind.example',
      firstName: 'Priya Nair',
      dbPointer: 'acme',
      moduleId: 104,
    });
  });

  test('"Login Now" registers the account that then signs in', async ({ page, sandbox }) => {
    await button(page, 'Login Now').click();
    await signIn(page);
    await expect(home(page)).toBeAttached();
    expect(sandbox.log.to(REGISTRATION).map(({ body }) => body)).toMatchObject([{ userName: 'asha' }]);
  });
});

test.describe('an organisation', () => {
  test('its address is checked and remembered, and its form signs in there', async ({
    app,
    page,
    sandbox,
  }) => {
    await app.start();
    await button(page, 'Sign in with Organization account').click();
    await field(page, 'Enter Organization URL').fill('acme');
    await expect(button(page, 'Next')).toBeDisabled();
    await chooseOrganisation(page, 'nobody.example.com');
    await expect(notice(page)).toHaveText('Please enter valid organization URL');
    await chooseOrganisation(page, 'https://acme.example.com');

    await expect(page.getByText('https://acme.example.com')).toBeVisible();
    await signIn(page, 'wrong');
    await expect(notice(page)).toHaveText('Username or password does not match.');
    await button(page, 'Edit').click();
    await expect(field(page, 'Enter Organization URL')).toHaveValue('acme.example.com');
    await button(page, 'Next').click();

    await recover(page, 'asha');
    await expect(notice(page)).toHaveText(SENT);
    expect(sandbox.log.to(LOOK_UP)[0]?.body).toMatchObject({ dbpointer: 'acme' });
    await signIn(page);
    await expect(home(page)).toBeVisible();
    expect(sandbox.log.to('getAuthUrl').at(-1)?.body).toEqual({ clientIdentifier: 'acme' });
  });

  test('one without an identifier inherits none from the one before', async ({ app, page, sandbox }) => {
    await openOrganisation(app);
    await page.keyboard.press('Escape');
    sandbox.orders.answerWith(/getLogoConfig/, {});
    await chooseOrganisation(page, 'other.example.com');
    await signIn(page);
    await expect(home(page)).toBeVisible();
    expect(sandbox.log.to('getAuthUrl').at(-1)?.body).not.toHaveProperty('clientIdentifier');
  });

  test('a change of language keeps what is typed', async ({ app, page }) => {
    await openOrganisation(app);
    await field(page, 'User ID').fill('asha');
    await page.getByRole('button', { name: /Change Language/i }).click();
    await page.getByText(/Français/).click();
    await expect(field(page, 'Mot de passe')).toBeVisible();
    await expect(page.getByTestId('organization-sign-in').getByTestId('username')).toHaveValue('asha');
  });

  test('the cookie consent shows over its screen', async ({ app, page, sandbox }) => {
    sandbox.orders.requireCookieConsent();
    await openOrganisation(app);
    await signIn(page);
    await providerPage(page).getByRole('button', { name: 'Accept cookies' }).click();
    await expect(home(page)).toBeVisible();
  });

  test("a provider may end on the organisation's address, but not on a stranger's", async ({
    app,
    page,
    sandbox,
  }) => {
    await openOrganisation(app);
    await button(page, 'Sign in with Acme ID').click();
    const accept = providerPage(page).getByRole('button', { name: 'Continue as Asha' });
    await expect(accept).toBeVisible();
    expect(sandbox.log.to(/initsso/)[0]?.query).toEqual({ where: 'https://acme.example.com', q: 'mobile' });

    const message = JSON.stringify({
      type: 'tovrin_authToken',
      authToken: sandbox.orders.signInToken('mateo'),
    });
    const body = `<button onclick='parent.postMessage(JSON.stringify(${message}), "*")'>Post</button>`;
    await page.route('https://*.example.com/end', (route) =>
      route.fulfill({ contentType: 'text/html', body }),
    );
    const endOn = async (host: string) => {
      await accept.evaluate((_, address) => location.assign(address), `https://${host}/end`);
      await providerPage(page).getByRole('button', { name: 'Post' }).click();
    };

    await endOn('stranger.example.com');
    await button(page, 'Back').click();
    await button(page, 'Partner sign-in').click();
    await expect(providerPage(page).getByText(/provider=partners/)).toBeVisible();
    expect(sandbox.log.to('getAuthUrl')).toEqual([]);

    await endOn('acme.example.com');
    await expect(home(page)).toBeVisible();
  });
});
