import type { Page } from '@playwright/test';

import { todoCount } from './driver/todoCount';
import { expect, test } from './fixtures';

/** The page itself still loads, as an installed app would; only the device says that it has no network. */
const loseNetworkFromNextStart = (page: Page) =>
  page.addInitScript(() => {
    let isOnline = false;
    Object.defineProperty(navigator, 'onLine', { get: () => isOnline });
    addEventListener('online', () => (isOnline = true), { capture: true });
  });

const queueLanguages = (page: Page, languages: string[]) =>
  page.evaluate(async (codes) => {
    const { AppConfig, OfflineStore } = window.tovrin.core;
    const serviceUrl = AppConfig.getApiUrl('api/user/updateUserLanguage');
    for (const language of codes)
      await OfflineStore.persistSyncData({
        userName: 'asha',
        serviceUrl,
        callType: 'POST',
        dataToSave: JSON.stringify({ language }),
      });
  }, languages);

test('a start without a network shows what was stored, and sends what was queued once it is back', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.setModularList(['api/module/getPagedToDoList']);
  await app.start();
  await app.signIn();
  const count = await todoCount(page).innerText();
  expect(sandbox.log.to('getPagedToDoList')[0]?.path).toContain('/modular/');
  await queueLanguages(page, ['fr']);

  await loseNetworkFromNextStart(page);
  sandbox.log.clear();
  await app.restart();
  await expect(todoCount(page)).toHaveText(count);
  expect(sandbox.log.to('api/')).toEqual([]);

  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect.poll(() => sandbox.log.to('updateUserLanguage').map(({ status }) => status)).toEqual([200]);
});

test('a replay stops at a failure, and the next sign-in goes on from there', async ({
  app,
  page,
  sandbox,
}) => {
  const sent = () => sandbox.log.to('updateUserLanguage').map(({ body }) => body);
  await app.start();
  await app.signIn();
  await queueLanguages(page, ['fr', 'in-hi', 'en']);

  sandbox.orders.answerWith('updateUserLanguage', {});
  sandbox.orders.fail('updateUserLanguage', 500);
  await app.restart();
  await expect.poll(sent).toEqual([{ language: 'fr' }, { language: 'in-hi' }]);

  sandbox.log.clear();
  await app.restart();
  await expect.poll(sent).toEqual([{ language: 'in-hi' }, { language: 'en' }]);
});
