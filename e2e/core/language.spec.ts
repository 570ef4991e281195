import type { Page } from '@playwright/test';

import type { Sandbox } from '../../sandbox/makeSandbox';
import { expect, test } from '../fixtures';

const globe = (page: Page) => page.getByTestId('login-login-view-1706001365521-touchable');

async function pick(page: Page, language: string) {
  await globe(page).click();
  await page.getByRole('radio', { name: language }).click();
}

/** The language files asked for since the last call, such as "common/fr/1.json". */
function takeDownloads(sandbox: Sandbox) {
  const files = sandbox.log.to(/\/language\//).map(({ path }) => path.split('/language/')[1]);
  sandbox.log.clear();
  return [...new Set(files)].sort();
}

test('the app restarts once for each change of direction, and for nothing else', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await expect(globe(page)).toContainText('EN');
  const globeInEnglish = await globe(page).boundingBox();
  let restarts = 0;
  page.on('request', (request) => void (request.isNavigationRequest() && restarts++));

  await pick(page, 'Arabic');
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(page.getByRole('button', { name: 'تسجيل الدخول', exact: true })).toBeVisible();
  expect(takeDownloads(sandbox)).toContain('common/ar/1.json');
  const globeInArabic = await globe(page).boundingBox();
  expect(globeInArabic!.x + globeInArabic!.width).toBeCloseTo(
    page.viewportSize()!.width - globeInEnglish!.x,
    0,
  );
  expect(restarts).toBe(1);

  await pick(page, 'Hindi');
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await expect(page.getByRole('button', { name: 'साइन इन करें', exact: true })).toBeVisible();
  expect(restarts).toBe(2);

  // Nothing is published for Tamil, so its texts are the English ones.
  await pick(page, 'Tamil');
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible();
  await expect(globe(page)).toContainText('IN-TL');
  expect(restarts).toBe(2);
});

test("the stored language shows at once when the asset store doesn't answer", async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await pick(page, 'Français');
  await expect(page.getByRole('button', { name: 'Se connecter', exact: true })).toBeVisible();

  sandbox.orders.delay('manifest.json', 60_000, { times: Infinity });
  await app.restart();
  await expect(page.getByRole('button', { name: 'Se connecter', exact: true })).toBeVisible({
    timeout: 3000,
  });
});

test('the language that the server remembers wins at sign-in', async ({ app, page, sandbox }) => {
  await app.start();
  await app.signIn();
  const { accessToken } = sandbox.records.sessions[0]!;
  await sandbox.app.request('/api/user/updateUserLanguage', {
    method: 'POST',
    headers: { 'Access-Token': accessToken, 'Content-Type': 'application/json' },
    body: JSON.stringify({ language: 'ar' }),
  });

  let starts = 0;
  page.on('request', (request) => void (request.isNavigationRequest() && starts++));
  await page.reload({ waitUntil: 'commit' });
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await expect(page.getByText('الرئيسية').first()).toBeVisible();
  expect(starts).toBe(2);
});

test('a sign-in downloads a layer only when its version has risen', async ({ app, page, sandbox }) => {
  const manifests = ['clients/acme/manifest.json', 'common/manifest.json'];
  const signInAgain = async () => {
    await app.restart();
    await expect(page.getByTestId('home-tab')).toBeVisible();
  };
  await app.start();
  await app.signIn();
  expect(takeDownloads(sandbox)).toEqual([...manifests, 'clients/acme/en/1.json', 'common/en/1.json'].sort());

  await signInAgain();
  expect(takeDownloads(sandbox)).toEqual(manifests);

  sandbox.orders.publishLanguageLayer('client', 'en', { drawer: { HomeTitle: 'Base Camp' } });
  await signInAgain();
  expect(takeDownloads(sandbox)).toEqual([...manifests, 'clients/acme/en/2.json'].sort());
  await expect(page.getByText('Base Camp').first()).toBeVisible();
});
