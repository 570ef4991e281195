import type { Locator } from '@playwright/test';

import { expect, test } from '../fixtures';

/** A finger's way across the middle of an area: towards the next page for 1, towards the one before for -1. */
async function swipe(area: Locator, towards: number, direction: string) {
  const devTools = await area.page().context().newCDPSession(area.page());
  const { x, y, width, height } = (await area.boundingBox())!;
  const sign = direction === 'rtl' ? towards : -towards;
  const at = (step: number) => [{ x: x + width / 2 + sign * step * 14, y: y + height / 2 }];
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(-10) });
  for (let step = -9; step <= 10; step++)
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step) });
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

const chosenTab = (area: Locator) => area.getByRole('tab', { selected: true });

/** The page has come to rest in the middle of the area. */
async function expectPage(area: Locator, text: string) {
  const middleOf = async (part: Locator) => {
    const box = await part.boundingBox();
    return box ? box.x + box.width / 2 : NaN;
  };
  const page = area.getByText(text).and(area.page().locator(':not([inert] *)'));
  await expect.poll(async () => Math.abs((await middleOf(page)) - (await middleOf(area)))).toBeLessThan(1);
}

test.use({ hasTouch: true });

for (const direction of ['ltr', 'rtl']) {
  test.describe(direction, () => {
    test.beforeEach(async ({ app }) => {
      await app.start();
      if (direction === 'rtl') await app.turnRightToLeft();
    });

    test('a pager follows finger and dots, keeps its page in a wider window, and loops', async ({
      app,
      page,
    }) => {
      await app.open('Gallery', { page: 'Pager' });
      const banners = page.getByTestId('banners');
      await expectPage(banners, 'Safety week');
      await swipe(banners, -1, direction);
      await expectPage(banners, 'Tell us');
      await swipe(banners, 1, direction);
      await expectPage(banners, 'Safety week');

      const slides = page.getByTestId('slides');
      await swipe(slides, 1, direction);
      await expectPage(slides, 'Follow your progress');
      await page.setViewportSize({ width: 800, height: 844 });
      await expectPage(slides, 'Follow your progress');
      await slides.getByRole('tab').last().click();
      await expectPage(slides, 'Earn certificates');
      await expect(page.getByText('slide 3')).toBeVisible();
    });

    test("the app's bar steers a top-tab navigator and follows its swipes", async ({ app, page }) => {
      await app.open('Gallery', { page: 'TopTabNavigator' });
      const tabs = page.getByTestId('top-tabs');
      await expectPage(tabs, 'The page of My Skills');
      await tabs.getByRole('tab', { name: 'Explore' }).tap();
      await expectPage(tabs, 'The page of Explore');

      for (const name of ['Completed Skills', 'Completed (12)', 'Live Now']) {
        await swipe(tabs, 1, direction);
        await expect(chosenTab(tabs)).toHaveAccessibleName(name);
        await expectPage(tabs, `The page of ${name}`);
        await expect(chosenTab(tabs)).toBeInViewport({ ratio: 0.98 });
        await expect(chosenTab(tabs).locator('> *').last(), 'its underline').toHaveCSS('opacity', '1');
      }
    });
  });
}
