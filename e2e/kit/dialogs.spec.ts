import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const dialogue = (page: Page) => page.getByRole('dialog');

async function open(page: Page, name: string) {
  await button(page, name).click();
  await expect(dialogue(page)).toBeVisible();
}

async function drag(page: Page, text: string, distance: number) {
  const target = page.getByText(text);
  await target.hover();
  const { x = 0, y = 0 } = (await target.boundingBox()) ?? {};
  await page.mouse.move(x + 4, y + 4);
  await page.mouse.down();
  await page.mouse.move(x + 4, y + 4 + distance, { steps: 20 });
  await page.mouse.up();
}

test.beforeEach(async ({ app }) => {
  await app.start();
  await app.open('Gallery', { page: 'Dialogs' });
});

test("the browser's back closes one dialogue after another, and then leaves the app", async ({ page }) => {
  const entries = await page.evaluate(() => history.length);
  for (const name of ['center', 'Drop-down', 'Alert']) {
    await open(page, name);
    await page.goBack();
    await expect(dialogue(page)).toHaveCount(0);
  }

  await open(page, 'AppModal');
  await page.goBack();
  await button(page, 'Done').click();
  await expect(dialogue(page)).toHaveCount(0);
  expect(await page.evaluate(() => history.length)).toBe(entries);

  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('the keyboard stays in a dialogue; Escape closes it from a field and gives the focus back', async ({
  page,
}) => {
  await open(page, 'center');
  await page.keyboard.press('Tab');
  await expect(page.getByPlaceholder('Why do you want to join?')).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(dialogue(page).locator(':focus')).toHaveCount(1);

  await page.getByPlaceholder('Why do you want to join?').click();
  await page.keyboard.press('Escape');
  await expect(dialogue(page)).toHaveCount(0);
  await expect(button(page, 'center')).toBeFocused();
});

test('a sheet closes by a long swipe or a tap beside it, not by a short swipe', async ({ page }) => {
  await open(page, 'bottom');
  await drag(page, 'A note for your manager', 30);
  await button(page, 'Done').click({ trial: true });
  await drag(page, 'A note for your manager', 120);
  await expect(dialogue(page)).toHaveCount(0);

  await open(page, 'Sheet');
  // Held for a moment, so that it doesn't pass for the second tap on the button that opened the sheet.
  await page.getByTestId('modalBackdrop').click({ position: { x: 200, y: 100 }, delay: 400 });
  await expect(dialogue(page)).toHaveCount(0);
});
