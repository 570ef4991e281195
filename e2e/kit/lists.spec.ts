import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const list = (page: Page) => page.getByTestId('paged-list');
const refreshSpinner = (page: Page) => page.getByRole('progressbar', { name: 'Refresh' });
const scrollTo = (page: Page, top: number) =>
  list(page).evaluate((element, to) => (element.scrollTop = to), top);

async function pull(page: Page, distance: number) {
  const devTools = await page.context().newCDPSession(page);
  const { x, y } = (await list(page).boundingBox())!;
  const at = (down: number) => [{ x: x + 150, y: y + 40 + down }];
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let down = 10; down <= distance; down += 10)
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(down) });
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

async function readSecondPage(page: Page) {
  await scrollTo(page, 9999);
  await page.getByText('20 of 45').waitFor();
}

test.beforeEach(async ({ app, page }) => {
  await app.start();
  await app.open('Gallery', { page: 'Lists' });
  await page.getByText('10 of 45').waitFor();
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('only a long pull from the very top refreshes', async ({ page }) => {
    await readSecondPage(page);
    await pull(page, 200);
    await page.waitForTimeout(1000);
    await scrollTo(page, 0);
    await pull(page, 50);
    await page.waitForTimeout(1000);
    await expect(page.getByText('20 of 45')).toBeVisible();

    await pull(page, 200);
    await expect(page.getByText('10 of 45')).toBeVisible();
    await expect(refreshSpinner(page)).toBeHidden();
    expect(await page.getByText('Opens module').count(), 'the row under the finger is not pressed').toBe(0);
  });
});

test.describe('with a mouse', () => {
  test.use({ hasTouch: false, isMobile: false });

  test('a button at the top refreshes', async ({ page }) => {
    await readSecondPage(page);
    await scrollTo(page, 0);
    await list(page).hover({ position: { x: 40, y: 20 } });
    await page.getByRole('button', { name: 'Refresh' }).click();
    await expect(page.getByText('10 of 45')).toBeVisible();
  });
});

test('the rows come to stand exactly where their skeletons stood', async ({ page }) => {
  await page.getByRole('button', { name: 'Slow' }).click();
  const skeleton = await page
    .getByLabel('Loading', { exact: true })
    .first()
    .locator('> * > *')
    .nth(2)
    .boundingBox();
  expect(await page.evaluate(() => document.getAnimations().length)).toBeGreaterThan(10);

  const row = page.getByText('Module 3', { exact: true }).locator('../..');
  await expect.poll(() => row.boundingBox(), { timeout: 10_000 }).toEqual(skeleton);
});

test('a search bar in the header keeps its place and the focus through a search without hits', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'Header' }).click();
  const field = page.getByPlaceholder('Search modules');
  const place = await field.boundingBox();

  await field.fill('Welding');
  await expect(page.getByText('Nothing completed yet')).toBeInViewport();
  await expect(field).toBeFocused();
  expect(await field.boundingBox()).toEqual(place);

  await field.fill('privacy');
  await expect(page.getByText('10 of 15')).toBeVisible();
  await expect(page.getByText('Module 3', { exact: true })).toBeInViewport();
  await expect(field).toBeFocused();
});
