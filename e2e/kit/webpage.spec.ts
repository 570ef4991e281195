import type { Frame, Page } from '@playwright/test';

import { sandboxAddress } from '../../sandbox/edition';
import { expect, test } from '../fixtures';

const OWN_PAGE = `${sandboxAddress.origin}/pages/practice/`;
const OTHER_ORIGIN = 'http://pages.example';

declare global {
  interface Window {
    /** In an embedded page: all that it has been sent. */
    received: { type: string; message?: { accessToken: string } }[];
  }
}

/** One of the gallery's pages, with what stands around it. */
async function conversation(page: Page, title: string) {
  const group = page.getByTestId(title);
  const frame = (await (await group.locator('iframe').elementHandle())?.contentFrame()) as Frame;
  await frame.getByRole('status').waitFor();
  return {
    frame,
    heard: group.getByText('The app heard'),
    post: () => group.getByRole('button', { name: 'Post' }).click(),
  };
}

const goTo = (frame: Frame, url: string) =>
  Promise.all([frame.waitForURL(url), frame.evaluate((address) => location.assign(address), url)]);

/** Messages keep their order: what came before this last one is all that will ever come. */
async function allReceived(frame: Frame) {
  const element = await frame.frameElement();
  await element.evaluate((iframe: HTMLIFrameElement) =>
    iframe.contentWindow?.postMessage({ type: 'last' }, '*'),
  );
  await frame.waitForFunction(() => window.received.at(-1)?.type === 'last');
  return frame.evaluate(() => window.received.slice(0, -1));
}

test.beforeEach(async ({ app, page }) => {
  await page.route(`${OTHER_ORIGIN}/**`, (route) =>
    route.fulfill({ path: 'sandbox/assets/pages/practice/index.html' }),
  );
  await page.addInitScript(() => {
    window.received = [];
    addEventListener('message', (event) => window.received.push(event.data));
  });
  await app.start();
  await app.signIn();
  await app.open('Gallery', { page: 'WebPage' });
});

test('a trusted page asks, gets the user with the token, and is heard and posted to again', async ({
  page,
}) => {
  const { frame, heard, post } = await conversation(page, 'A trusted page');
  await expect(frame.getByRole('heading')).toHaveText('Hello, Asha');
  await frame.getByRole('button', { name: 'Finish' }).click();
  await expect(heard).toHaveText('The app heard: practice-data-request, practice-completed');
  await post();

  const token = await page.evaluate(() => window.tovrin.core.AppConfig.retrieveUserToken());
  expect(await allReceived(frame)).toMatchObject([
    { type: 'practice-data-response', message: { accessToken: encodeURIComponent(token ?? '') } },
    { type: 'practice-reminder' },
  ]);
});

test('the same page from an origin that is not trusted is ignored and gets nothing', async ({ page }) => {
  const { frame, heard, post } = await conversation(page, 'The same page, not trusted');
  await frame.getByRole('button', { name: 'Finish' }).click();
  await post();
  expect(await allReceived(frame)).toEqual([]);
  await expect(heard).toHaveText('The app heard: nothing');

  // Its origin is the one that the neighbouring page trusts, which must not take it for its own.
  const neighbour = await conversation(page, 'A trusted page');
  await expect(neighbour.heard).toHaveText('The app heard: practice-data-request');
});

test('a trusted page that goes elsewhere is ignored and gets nothing, until it is back', async ({ page }) => {
  const { frame, heard, post } = await conversation(page, 'A trusted page');
  await expect(heard).toHaveText('The app heard: practice-data-request');

  await goTo(frame, `${OTHER_ORIGIN}/practice/`);
  await frame.getByRole('button', { name: 'Finish' }).click();
  await post();
  expect(await allReceived(frame)).toEqual([]);

  // Chromium doesn't let a public site lead to this machine, so the way back is taken from outside.
  const element = await frame.frameElement();
  await element.evaluate((iframe: HTMLIFrameElement, url) => void (iframe.src = url), OWN_PAGE);
  await expect(frame.getByRole('heading')).toHaveText('Hello, Asha');
  await expect(heard).toHaveText('The app heard: practice-data-request, practice-data-request');
});

test("a page given as HTML talks to the app without the app's origin, and no successor in its frame does", async ({
  page,
}) => {
  const { frame, heard, post } = await conversation(page, 'A page given as HTML');
  await expect(frame.getByRole('status')).toHaveText('Received: practice-data-response');
  await expect(frame.evaluate(() => parent.localStorage.length)).rejects.toThrow('SecurityError');

  await goTo(frame, `${OTHER_ORIGIN}/practice/`);
  await frame.evaluate(() => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = (event) => window.received.push(event.data);
    parent.postMessage('a guess', '*', [port2]);
    port1.postMessage('{"type":"practice-data-request"}');
  });
  await frame.getByRole('button', { name: 'Finish' }).click();
  await post();
  expect(await allReceived(frame)).toEqual([]);
  await expect(heard).toHaveText('The app heard: practice-data-request');
});

test('a page that cannot be reached offers "Try Again", which loads it', async ({ app, page, sandbox }) => {
  await app.open('Gallery');
  sandbox.orders.dropConnection('/pages/practice/', { times: Infinity });
  await page.getByRole('button', { name: 'WebPage' }).click();
  const group = page.getByTestId('A trusted page');
  await expect(group).toContainText('Something is broken. Please try again later.');

  sandbox.orders.repair();
  await group.getByRole('button', { name: 'Try Again' }).dispatchEvent('click');
  await expect(group.frameLocator('iframe').getByRole('heading')).toHaveText('Hello, Asha');
  await expect(group).not.toContainText(/Something is broken|Loading/);
});
