import type { Page } from '@playwright/test';

import type { Sandbox } from '../../sandbox/makeSandbox';
import { expect, test } from '../fixtures';

interface ErrorRecord {
  userName?: string;
  logSender: string;
  exception: { exceptionMessage: string; exceptionType: string; stacktrace: string };
  additionalInfo: { eventName: string };
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const errorScreen = (page: Page) => page.getByTestId('errorScreen');

const errorsIn = (sandbox: Sandbox) =>
  sandbox.log
    .to('logs/TovrinApp')
    .filter(({ status }) => status === 204)
    .map(({ body }) => body as ErrorRecord)
    .filter((record) => record.exception);

async function firstErrorIn(sandbox: Sandbox) {
  await expect.poll(() => errorsIn(sandbox).length).toBeGreaterThan(0);
  return errorsIn(sandbox)[0]!;
}

test.beforeEach(async ({ app }) => {
  await app.start();
  await app.signIn();
});

for (const [failure, type, place] of [
  ['Fail while drawing', 'Default', /^Error Occured at \S/],
  ['Fail in a press', 'OnPress', /^Error Occured $/],
] as const) {
  test(`"${failure}" is logged and shows the error screen until a tap`, async ({ app, page, sandbox }) => {
    await app.open('Gallery', { page: 'Errors' });
    await press(page, failure);
    await expect(errorScreen(page)).toContainText('We seem to be lost');

    expect(await firstErrorIn(sandbox)).toMatchObject({
      userName: 'asha',
      logSender: 'AppErrorView',
      exception: {
        exceptionMessage: expect.stringContaining('Error: A practice failure'),
        exceptionType: expect.stringMatching(place),
        stacktrace: expect.stringContaining('at '),
      },
      additionalInfo: { eventName: JSON.stringify({ tovrinErrorType: type }) },
    });

    await errorScreen(page).click();
    await expect(errorScreen(page)).toHaveCount(0);
  });
}

test('errors in timers and promises are logged, a repeated one once, and the screen stays', async ({
  app,
  page,
  pageErrors,
  sandbox,
}) => {
  await app.open('Gallery', { page: 'Errors' });
  await press(page, 'Fail in a timer');
  await press(page, 'Fail in a timer');
  await press(page, 'Fail in a promise');

  await expect
    .poll(() =>
      errorsIn(sandbox)
        .map(({ exception }) => exception.exceptionMessage)
        .sort(),
    )
    .toEqual(['Error: A practice failure in a promise', 'Error: A practice failure in a timer']);
  await expect(errorScreen(page)).toHaveCount(0);
  expect(pageErrors.splice(0)).toHaveLength(3);
});

test("a crash over a request's answer takes no token to the collector, and leads to sign-in", async ({
  page,
  sandbox,
}) => {
  const { accessToken, refreshToken } = sandbox.records.sessions[0]!;
  sandbox.orders.answerWith('api/user/practice', { name: 'Asha Rao', accessToken, more: { refreshToken } });

  await page.evaluate((token) => {
    const { AjaxCaller, AppConfig } = window.tovrin.core;
    const serviceUrl = AppConfig.getApiUrl(`api/user/practice?accessToken=${token}&page=2`);
    new AjaxCaller({
      serviceUrl,
      callType: 'GET',
      callback() {
        throw new Error(`Cannot read ${serviceUrl}`);
      },
    }).submitRequest();
  }, accessToken);

  const { additionalInfo } = await firstErrorIn(sandbox);
  expect(JSON.parse(additionalInfo.eventName)).toEqual({
    tovrinErrorType: 'AjaxCaller',
    serviceUrl: expect.stringContaining('page=2'),
    response: expect.stringContaining('Asha Rao'),
  });

  const allThatArrived = JSON.stringify(sandbox.log.to(/^\/logs/));
  for (const secret of [accessToken, refreshToken, 'asha1234']) expect(allThatArrived).not.toContain(secret);

  await errorScreen(page).click();
  await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
});
