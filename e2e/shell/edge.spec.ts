import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const PUNE = { latitude: 18.5204, longitude: 73.8567 };
const DELHI = { latitude: 28.6139, longitude: 77.209 };
const LOGIN_INTRO = { SHOW_LOGIN_INTRO_SCREEN: 'true' };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const receive = (page: Page, url: string) => page.evaluate((link) => window.tovrin.receiveLink(link), url);

test('outside the geofence Retry says why; inside it leads through the gates of the sign-in', async ({
  app,
  page,
  context,
  sandbox,
}) => {
  sandbox.orders.changeEntitlements({ isGeoFencingEnabled: true, geoFencingConfigurations: [PUNE] });
  sandbox.orders.showIntro();
  await context.grantPermissions([]);
  await app.start();
  await app.authenticate();
  await expect(page.getByText('does not have access to your location')).toBeVisible();

  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(DELHI);
  await button(page, 'Retry').click();
  await expect(page.getByText('Not accessible in this location')).toBeVisible();

  await context.setGeolocation(PUNE);
  // The browser may give out the last position once more.
  await expect(async () => {
    await button(page, 'Retry')
      .click({ timeout: 1000 })
      .catch(() => {});
    await expect(button(page, 'Skip')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await button(page, 'Skip').click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
});

test('a signed-in user whom no check refuses any more is back home without a new sign-in', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  await page.evaluate(() => window.tovrin.core.EventBus.fire('ajax:locationError', { errorCode: 7 }));
  await expect(page.getByText('Mocking location is not allowed')).toBeVisible();

  await button(page, 'Retry').click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  expect(sandbox.log.to('refreshToken')).toHaveLength(0);
});

test('the intro reads Skip, Skip, Done, and comes at three sign-ins of a count of 3', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.showIntro(3);
  await app.start();
  await app.authenticate();
  for (const [slide, title] of [
    [2, 'Done'],
    [1, 'Skip'],
  ] as const) {
    await page.getByRole('tab').nth(slide).click();
    await expect(button(page, title)).toBeVisible();
  }

  for (let showing = 0; showing < 3; showing++) {
    await button(page, 'Skip').dblclick();
    await expect(page.getByTestId('home-tab')).toBeVisible();
    await app.restart();
  }
  await expect(page.getByTestId('home-tab')).toBeVisible();
});

test('a picture of the intro that fails can be tried again; finished once, the intro stays away', async ({
  app,
  page,
}) => {
  await page.route('**/img/intro/1.png', (request) => request.abort(), { times: 1 });
  await app.start({ ...LOGIN_INTRO, SHOW_LOGIN_INTRO_EVERY_TIME: 'false' });
  await button(page, 'Try Again').click();
  await expect(page.getByTestId('intro-picture')).toHaveCount(3);
  await expect(page.getByTestId('intro').getByRole('progressbar')).toHaveCount(0);

  await button(page, 'Skip').click();
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
  await app.restart();
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
});

for (const hasIntro of [false, true]) {
  test(`a link that arrives during the splash is followed${hasIntro ? ' after the intro' : ''}`, async ({
    app,
    page,
    sandbox,
  }) => {
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 60_000);
    await app.load({ SPLASHSCREEN: 'true', ...(hasIntro && LOGIN_INTRO) });
    await expect(async () => {
      await page.clock.runFor(100);
      expect(await page.evaluate(() => 'tovrin' in window)).toBe(true);
    }).toPass({ intervals: [50] });
    await expect(page.getByTestId('splash')).toBeAttached();

    await receive(page, sandbox.orders.signInLink('mateo'));
    await page.clock.runFor(4000);
    await page.clock.resume();
    if (hasIntro) await button(page, 'Skip').click();
    await expect(page.getByTestId('home-tab')).toBeVisible();
  });
}

test('the learning summary comes with "Try Again" after a failure', async ({ app, page, sandbox }) => {
  sandbox.orders.fail('GetAdvisoryUploadScore/asha', 500);
  await app.start({ ENV: 'gatohax', ALLOW_SSO: 'false' });
  await app.signIn();
  await button(page, 'Menu').click();
  await button(page, 'Learning Quotient').click();
  await expect(button(page, 'Try Again')).toBeVisible();

  sandbox.orders.repair();
  await button(page, 'Try Again').click();
  await expect(page.getByText('42.5', { exact: true })).toBeVisible();
});

test("the helmet screen's header leads back from a failure and from the package", async ({
  app,
  page,
  sandbox,
}) => {
  await app.start({ ENV: 'rupaler' });
  await app.signIn();
  await page.route('**/getUserDefinedFieldsbyIds*', (request) => request.fulfill({ status: 500 }));
  await app.open('AwtView');
  await expect(button(page, 'Try Again')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Try Again')).toHaveCount(0);

  await page.unrouteAll();
  await app.open('AwtView');
  await expect(page.getByTestId('helmet-adherence')).toContainText(sandbox.records.organisation.dbPointer);
  await button(page, 'Back').click();
  await expect(page.getByTestId('helmet-adherence')).toHaveCount(0);
});
