import type { Page } from '@playwright/test';

import type { Settings } from '../driver/AppDriver';
import { expect, test } from '../fixtures';

const SINGLE_CLIENT = { ISSPECIFIC: 'true', SERVER: 'http://localhost:4000/', DBPOINTER: 'acme' };

const edition = (ENV: string, settings?: Settings) => ({ APP_ID: 'com.client.app', ENV, ...settings });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const home = (page: Page) => page.getByTestId('home-tab');
const sheet = (page: Page) => page.getByTestId('sign-on-sheet');
const embedded = (page: Page) => page.getByTestId('embedded-page');
const pageButton = (page: Page, name: string) => embedded(page).contentFrame().getByRole('button', { name });

async function closeSheet(page: Page) {
  await sheet(page).getByRole('button', { name: 'Back' }).click();
  await expect(sheet(page)).toBeHidden();
}

async function chooseAccount(page: Page, provider: string, choice: string) {
  const opened = page.waitForEvent('popup');
  await button(page, provider).click();
  const window = await opened;
  await window.getByRole('link', { name: choice }).click({ noWaitAfter: true });
  await expect.poll(() => window.isClosed()).toBe(true);
}

test('the only button is there again after a closed page and after a refusal', async ({ app, page }) => {
  await app.start(edition('kihivot', { ALLOW_LOGIN: 'false' }));
  const signOn = button(page, 'SIGN-IN WITH HRMS');
  await expect(signOn).toHaveCSS('height', '40px');

  await signOn.click();
  await closeSheet(page);
  await signOn.click();
  await pageButton(page, 'Use an expired token').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(sheet(page)).toBeHidden();

  await signOn.click();
  await pageButton(page, 'Continue as Asha').click();
  await expect(home(page)).toBeVisible();
});

test.describe('only the code of its own family runs in an edition', () => {
  // A text that stands in one family's code and nowhere else.
  const MARKS = [
    'Sign-in with SIZEREX ID',
    'Login with PIZIDIT',
    'BIMEVIMIndonesiaPD&type=PD',
    '"Powered by"',
    '.registerForTrialCourse',
    '.signInWithFurases',
  ];

  for (const [ENV, shown, expected] of [
    ['sandbox', 'Sign in', []],
    ['kihivot', 'SIGN-IN WITH HRMS', [MARKS[0]]],
  ] as const)
    test(ENV, async ({ app, page }) => {
      await page.coverage.startJSCoverage();
      await app.start(edition(ENV));
      await expect(button(page, shown)).toBeVisible();
      const scripts = await page.coverage.stopJSCoverage();
      const { source = '', functions } = scripts.find(({ url }) => url.includes('/index-'))!;
      const run = functions
        .flatMap(({ ranges: [whole] }) =>
          whole?.count && whole.startOffset ? source.slice(whole.startOffset, whole.endOffset) : [],
        )
        .join();
      expect(MARKS.filter((mark) => source.includes(mark))).toEqual(MARKS);
      expect(MARKS.filter((mark) => run.includes(mark))).toEqual(expected);
    });
});

test('of two buttons each opens its own page', async ({ app, page }) => {
  await app.start(edition('nivinelnolojim'));
  await button(page, 'SIGN-IN WITH AZURE').click();
  await expect(embedded(page)).toHaveAttribute('src', /provider=azure$/);
  await closeSheet(page);
  await button(page, 'SIGN-IN WITH NOLOJIM CREDENTIALS').click();
  await expect(embedded(page)).toHaveAttribute('src', /sign-on\/$/);
});

test('a mobile number has ten digits, and needs its password', async ({ app, page, sandbox }) => {
  await app.start(edition('gizonan'));
  await page.getByTestId('username').focus();
  // The field selects its text one tick after the focus, and would take a digit typed before that with it.
  await page.evaluate(() => new Promise((ticked) => setTimeout(ticked)));
  await page.getByTestId('username').pressSequentially('98000000091');
  await expect(page.getByTestId('username')).toHaveValue('9800000009');
  await page.getByTestId('password').press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Please enter your User ID and Password');
  expect(sandbox.log.to('getAuthUrl')).toEqual([]);

  await page.getByTestId('password').fill('farid1234');
  await button(page, 'SIGN IN').click();
  await expect(home(page)).toBeVisible();
});

test('after recovery an applicant finds the button, and behind it the typed id', async ({ app, page }) => {
  await app.start(edition('dohefeprod'));
  await button(page, 'Applicant Login').click();
  await expect(page.getByText('(If you are a Pre-employee, please login below)')).toBeVisible();
  await page.getByLabel('Applicant ID').fill('A-1042');
  await button(page, 'Forgot Credentials?').click();
  await expect(page.getByText('Powered by')).toBeHidden();
  await page.keyboard.press('Escape');
  await button(page, 'Applicant Login').click();
  await expect(page.getByLabel('Applicant ID')).toHaveValue('A-1042');
});

test('a confirmed one-time password leads back to the channels, a closed page does not', async ({
  app,
  page,
}) => {
  await app.start(edition('bimevimindo'));
  await button(page, /WOZADIX/).click();
  await button(page, 'Staff Login').click();
  await expect(embedded(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toBeHidden();

  await button(page, 'Probation Login').click();
  await pageButton(page, 'Confirm one-time password').click();
  await expect(sheet(page)).toBeHidden();
  await expect(button(page, 'Agency Channel')).toBeVisible();
});

test('an agent signs in with Microsoft', async ({ app, page }) => {
  await app.start(edition('bimevimbrunei', SINGLE_CLIENT));
  await chooseAccount(page, 'Agent Login', 'Asha Rao');
  await expect(home(page)).toBeVisible();
});

test('Google signs in only an address that the organisation knows', async ({ app, page, sandbox }) => {
  await app.start(edition('nebejesmining', SINGLE_CLIENT));
  await chooseAccount(page, 'Sign-In with Google', 'Sam Visitor');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Ok').click();
  expect(sandbox.log.to('securesignin')).toEqual([]);

  await chooseAccount(page, 'Sign-In with Google', 'Asha Rao');
  await expect(home(page)).toBeVisible();
  expect(sandbox.log.to('securesignin').map(({ body }) => body)).toMatchObject([{ authManager: 10000 }]);
});
