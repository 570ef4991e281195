import { storageKeys } from '@/core/tables/storageKeys';

import { expect, test } from '../fixtures';

test('language, survey and contest come one at a time, in that order', async ({ app, page, sandbox }) => {
  sandbox.orders.announceContests();
  sandbox.orders.askForFeedback();
  sandbox.orders.askForLanguage();
  await app.start();
  await app.signIn();
  const dialogs = page.getByTestId('appModal');

  await expect(dialogs).toHaveText([/Preferred Language/]);
  await page.getByRole('searchbox').fill('(us');
  await page.getByRole('radio').click();
  await page.getByRole('button', { name: 'Save' }).click();

  // The app has signed in again by then.
  await expect(dialogs).toHaveText([/Welcome to Acme/]);
  expect(sandbox.log.to('updateUserLanguage')).toHaveLength(1);
  await page.getByRole('button', { name: 'Later' }).click();

  // The page has asked the app for the user, and its service with the token.
  await expect(page.frameLocator('iframe').getByText(/Good luck, Asha/)).toBeVisible();
  await dialogs.getByRole('button', { name: 'Close' }).click();
  await expect(dialogs).toHaveCount(0);
});

test('a new device gets the coach mark, and remembers it', async ({ app, page }) => {
  app.stored = { [storageKeys.keyQrCoachMark]: null };
  await app.start();
  await app.signIn();
  await page.getByTestId('qr-coach-mark').click();
  await expect(page.getByTestId('qr-coach-mark')).toBeHidden();
  expect(await page.evaluate(() => window.tovrin.core.LocalStorage.getItem('keyCoachMark'))).toBe(true);
});

test('new reportees show over any screen, and come in pages', async ({ app, page, sandbox }) => {
  const notification = sandbox.orders.enrolReportees(60);
  const [first, last] = [-60, -1].map((place) => sandbox.records.users.at(place)!.userName);
  await app.start();
  await app.signIn('mateo');
  await app.open('NotificationView');
  await page.evaluate(
    (data) => window.tovrin.core.EventBus.fire('notification:pushNotificationModal', data),
    notification,
  );
  const offsets = () => sandbox.log.to('managertypes/1/reportees').map(({ query }) => query.Offset);

  await page.getByText(first!).hover();
  expect(offsets()).toEqual(['0']);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText(last!)).toBeInViewport({ timeout: 200 });
  }).toPass();
  expect(offsets()).toEqual(['0', '25', '50']);
});

test("a white-label edition hands itself over to the maker's app", async ({ app, page, sandbox }) => {
  sandbox.orders.planAppSwitch();
  await app.start({ APP_ID: 'com.client.app' });
  await app.signIn();
  const opened = page.context().waitForEvent('request', (request) => request.url().includes('/appswitch/'));
  await page.getByRole('button', { name: 'Download App' }).click();
  await opened;
  expect(sandbox.log.to('shortLinks').map(({ status, note }) => [status, note])).toEqual([[200, undefined]]);
});
