import type { Locator, Page } from '@playwright/test';

import { sandboxAddress } from '../../sandbox/edition';
import { expect, test } from '../fixtures';

const FILE = `${sandboxAddress.origin}/video/practice.mp4`;
const STREAM = `${sandboxAddress.origin}/video/practice/master.m3u8`;

const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true });

const stateOf = (within: Page | Locator) =>
  within.locator('video').evaluate(({ paused, muted, currentTime, videoHeight }: HTMLVideoElement) => ({
    paused,
    muted,
    currentTime,
    videoHeight,
  }));

const expectState = (within: Page | Locator, state: Partial<Awaited<ReturnType<typeof stateOf>>>) =>
  expect.poll(() => stateOf(within)).toMatchObject(state);

const expectToAdvance = (within: Page | Locator) =>
  expect.poll(async () => (await stateOf(within)).currentTime).toBeGreaterThan(0.3);

const boxOf = async (element: Locator) => (await element.boundingBox())!;

test.describe('the full-screen video', () => {
  test.beforeEach(async ({ app }) => {
    await app.start();
    await app.signIn();
  });

  test('plays, pauses, and waits at its beginning once it has ended', async ({ app, page, sandbox }) => {
    await app.open('FullScreenVideoView', { url: FILE });
    await button(page, 'Play').click();
    await expectToAdvance(page);

    await page.keyboard.press('Space');
    await expectState(page, { paused: true });
    await page.keyboard.press('Space');
    await expectState(page, { paused: false, muted: false });

    await expectState(page, { paused: true, currentTime: 0 });
    await expect(button(page, 'Play')).toBeVisible();
    expect(sandbox.log.to('practice.mp4')[0]?.status).toBe(206);
    expect(sandbox.log.to(/hls.*\.js$/)).toEqual([]);
  });

  test('shows the play button again when the system pauses it', async ({ app, page }) => {
    await app.open('FullScreenVideoView', { url: FILE });
    await button(page, 'Play').click();
    await expectToAdvance(page);

    await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
    await button(page, 'Play').click();
    await expectState(page, { paused: false });
  });

  test('rests while the app is in the background', async ({ app, page }) => {
    const become = (value: DocumentVisibilityState) =>
      page.evaluate((value) => {
        Object.defineProperty(document, 'visibilityState', { value, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      }, value);
    await app.open('FullScreenVideoView', { url: FILE });
    await button(page, 'Play').click();

    await become('hidden');
    await page.waitForTimeout(500);
    expect(await stateOf(page)).toMatchObject({ paused: true });
    await become('visible');
    await expectState(page, { paused: false });
  });

  for (const url of [FILE, STREAM]) {
    const name = url.split('/').at(-1)!;

    test(`loads ${name} again after a failure`, async ({ app, page, sandbox }) => {
      sandbox.orders.fail(name, 404, { times: Infinity });
      await app.open('FullScreenVideoView', { url });
      await expect(button(page, 'Try Again')).toBeVisible();
      await expect(page.getByRole('progressbar')).toHaveCount(0);

      sandbox.orders.repair();
      await button(page, 'Try Again').click();
      await expectToAdvance(page);
    });
  }

  test('changes to the chosen quality where it stands', async ({ app, page }) => {
    await app.open('FullScreenVideoView', { url: STREAM });
    await button(page, 'Play').click();
    await expectToAdvance(page);
    await button(page, 'Pause').click();

    await button(page, 'Video quality: Auto').click();
    await expect(page.getByRole('radio')).toHaveText(['Auto', '720p', '360p', '180p']);
    await page.getByRole('radio', { name: 'Auto' }).click();
    await page.getByRole('radio', { name: '180p' }).click();
    await expectState(page, { videoHeight: 180, paused: true });
    expect((await stateOf(page)).currentTime).toBeGreaterThan(0.3);

    await button(page, 'Video quality: 180p').click();
    await page.getByRole('radio', { name: '360p' }).click();
    await expectState(page, { videoHeight: 360 });
  });
});

test('a video that plays by itself reports its end once, and rests', async ({ app, page }) => {
  await app.start();
  await app.open('Gallery', { page: 'Video' });
  const player = page.getByTestId('video-autoPlay');

  await expect(page.getByText('Ends reported: 1')).toBeAttached();
  await page.waitForTimeout(500);
  expect(await stateOf(player)).toMatchObject({ paused: true, currentTime: 0 });
});

test('where the browser refuses sound before a first tap, such a video plays without', async ({
  app,
  page,
}) => {
  // The test's own scripts count as taps, so the refusal has to be staged.
  await page.addInitScript(`
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      return this.muted ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
    };`);
  await app.start();
  await app.open('Gallery', { page: 'Video' });

  await expect(page.getByText('Ends reported: 1')).toBeAttached();
  await expectState(page.getByTestId('video-autoPlay'), { muted: true });
});

test('in Arabic progress runs from the left, and the list stands on its control', async ({ app, page }) => {
  await page.setViewportSize({ width: 800, height: 900 });
  await app.start();
  await app.turnRightToLeft();
  await app.open('Gallery', { page: 'Video' });
  const player = page.getByTestId('video-stream');

  await button(player, 'تشغيل').click();
  await expectToAdvance(player);
  expect((await boxOf(player.getByTestId('videoProgress'))).x).toBe((await boxOf(player)).x);

  const control = button(player, 'جودة الفيديو: تلقائي');
  const { x, y } = await boxOf(control);
  await control.click();
  await expect
    .poll(() => boxOf(page.getByTestId('appModal')))
    .toEqual({ x, y: expect.closeTo(y - 140, 0), width: 100, height: 140 });
});
