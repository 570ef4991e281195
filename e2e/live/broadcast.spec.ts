import type { Locator } from '@playwright/test';

import { sandboxAddress } from '../../sandbox/edition';
import { PRETENDED_DEVICES } from '../driver/browserOptions';
import { expect, test } from '../fixtures';

test.use({
  launchOptions: ({ launchOptions }, provide) =>
    provide({ ...launchOptions, args: [...(launchOptions.args ?? []), ...PRETENDED_DEVICES] }),
});

/** How many pictures a video has shown so far. */
const picturesOf = (video: Locator) =>
  video.evaluate((element: HTMLVideoElement) => element.getVideoPlaybackQuality().totalVideoFrames);

test('the instructor is seen, shares her screen, and hears the learner', async ({
  app,
  page,
  context,
  sandbox,
}) => {
  const tara = await context.newPage();
  await tara.goto(`${sandboxAddress.origin}/pages/instructor/`);
  const press = (name: string) => tara.getByRole('button', { name }).click();
  await press('Start the class');

  await page.bringToFront();
  await app.start();
  await app.signIn();
  await page.getByRole('button', { name: 'Join', exact: true }).click();
  await expect(page.getByText('By: Tara Okafor')).toBeVisible();

  const box = page.getByTestId('live-class-video-clipped');
  const camera = box.locator('video').first();
  await press('Broadcast my camera');
  await expect.poll(() => picturesOf(camera)).toBeGreaterThan(5);
  await expect(box).toHaveCSS('width', '115px');

  await test.step('started again, her picture goes for a moment and comes back', async () => {
    sandbox.orders.broadcast();
    await expect(box).toHaveCount(0);
    await expect.poll(() => picturesOf(camera)).toBeGreaterThan(5);
  });

  await test.step('her screen covers the whiteboard, and then the round box is back', async () => {
    await press('Share my screen');
    await expect(page.getByText('Instructor sharing screen')).toBeVisible();
    await expect(box).toHaveCSS('width', '390px');
    await expect.poll(() => picturesOf(box.locator('video').last())).toBeGreaterThan(5);
    await press('Stop sharing');
    await expect(box).toHaveCSS('width', '115px');
    await expect(page.getByText('Instructor sharing screen')).toHaveCount(0);
  });

  await test.step('two taps switch her picture off, also when somebody else begins', async () => {
    await page.getByRole('button', { name: 'Tap to turn off video...' }).click();
    await expect(box).toHaveText('Tap again to turn off video...');
    await page.getByRole('button', { name: 'Tap to turn off video...' }).click();
    await expect(box).toHaveText(/Tap to turn on video/);
  });

  await test.step('asked to speak, the learner is heard', async () => {
    await press('Ask her to speak');
    await expect(page.getByRole('switch', { name: 'Microphone' })).toBeChecked();
    await expect(tara.getByText('Participant~~WebCam~~asha~~Asha Rao speaks')).toBeVisible();
    await page.getByRole('switch', { name: 'Microphone' }).click();
    await expect(tara.getByText('A learner has stopped speaking')).toBeVisible();
    await expect(page.getByRole('switch', { name: 'Microphone' })).not.toBeChecked();
  });

  await press('Stop broadcasting');
  await expect(box).toHaveCount(0);
});
