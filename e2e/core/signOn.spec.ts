import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const MICROSOFT = 'Sign in with Microsoft';
const GOOGLE = 'Sign-In with Google';

async function openProvider(page: Page, name: string) {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name }).click();
  return opened;
}

test('the sandbox stands in for Microsoft and Google: an account, a stranger, a cancel', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('Gallery', { page: 'SignOn' });
  const outcome = page.getByTestId('sign-on-outcome');

  for (const [provider, choice, expected] of [
    [MICROSOFT, 'Asha Rao', 'asha@example.com'],
    [GOOGLE, 'Sam Visitor', 'sam@elsewhere.example'],
    [GOOGLE, 'Cancel', 'cancelled'],
  ] as const) {
    const window = await openProvider(page, provider);
    await window.getByRole('link', { name: choice }).click({ noWaitAfter: true });
    await expect(outcome).toHaveText(expected);
    await expect.poll(() => window.isClosed()).toBe(true);
  }

  await (await openProvider(page, MICROSOFT)).close();
  await expect(outcome).toHaveText('Error: The user cancelled the sign-in.');
});
