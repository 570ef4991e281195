import type { Page } from '@playwright/test';

import { findNetwork, loseNetworkFromNextStart } from '../driver/loseNetwork';
import { readToTheEnd } from '../driver/readToTheEnd';
import { signInAs } from '../driver/signInAs';
import { expect, test } from '../fixtures';

const NOTE = 'Ask Mateo about Friday before I post this';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

test('two people share a phone, and neither finds or sends anything of the other', async ({
  app,
  page,
  sandbox,
}) => {
  test.slow();
  const { log, orders } = sandbox;
  const press = (name: string | RegExp) => button(page, name).click();
  const openTab = (name: string | RegExp) => page.getByRole('tab', { name }).click();
  const recentSearch = button(page, 'phishing');
  const pill = page.getByTestId('live-session-pill');
  async function logOut() {
    await press('Menu');
    await press('Log out');
  }

  orders.changeActivity(1413, { volume: 2 });
  await page.clock.install();
  await app.start();

  await test.step('Asha looks something up, keeps a draft, and fetches a module', async () => {
    await signInAs(page, 'asha');
    await press('Search');
    await page.getByRole('searchbox').fill('phishing');
    await page.getByRole('searchbox').press('Enter');
    await expect(page.getByText('1 result found for "phishing"', { exact: true })).toBeVisible();
    await press('Back');

    await openTab('Buzz');
    await press('Create Buzz');
    await page.getByRole('textbox').fill(NOTE);
    await press('Close');
    await press('Save as draft');
    await expect(page.getByText(NOTE)).toBeVisible();

    await openTab('Home');
    await press('View All, My Modules');
    await press(/^The Field Handbook/);
    await press('Download');
    await expect(button(page, 'Downloaded!')).toBeDisabled();
  });

  await test.step('She reads it in a basement, and the server is busy when she is back', async () => {
    await loseNetworkFromNextStart(page);
    await app.restart();
    await press(/^The Field Handbook/);
    await press(/^Next Activity A Day in the Field/);
    await readToTheEnd(page, 'A Day in the Field', 3);
    await page.keyboard.press('Escape');
    await press('Yes');
    await expect(button(page, /^A Day in the Field/)).toContainText('Completed');
    await press('Back');

    orders.fail('updateAnalytics', 500, { times: Infinity });
    await findNetwork(page);
    await press('Go Online');
    await expect.poll(() => log.to('updateAnalytics').length).toBe(1);
  });

  await test.step('She leaves in the middle of a live class', async () => {
    orders.startLiveSession(139);
    await press('Join');
    await page.getByTestId('embedded-page').contentFrame().getByRole('button', { name: 'Minimise' }).click();
    await expect(pill).toBeVisible();
    await logOut();
    await expect(page.getByTestId('sign-in-form')).toBeVisible();
    await expect(pill).toHaveCount(0);
    orders.repair();
    log.clear();
  });

  await test.step('Tara finds an app of her own', async () => {
    await signInAs(page, 'tara');
    await expect(button(page, '2 Modules Enrolled')).toBeVisible();
    orders.writeMessage('mateo', 'asha', 'Between you and me');
    orders.sendPush('asha', { title: 'Mateo Lindqvist', body: 'Between you and me', my_custom_data: {} });

    await press('Search');
    await page.getByRole('searchbox').click();
    await expect(button(page, 'View All Content')).toBeVisible();
    await expect(recentSearch).toHaveCount(0);
    await press('Back');
    await openTab('Buzz');
    await expect(page.getByText('Safety week is here')).toBeVisible();
    await expect(page.getByText(NOTE)).toHaveCount(0);
    await openTab('Chats');
    await expect(page.getByText('Clear 500 Launch')).toBeVisible();
    await expect(page.getByText('Between you and me')).toHaveCount(0);
    // The list shows before it knows who belongs to her four teams.
    await expect.poll(() => log.to(/teams\/\d+\/members/).length).toBe(4);
  });

  await test.step('Left alone, it says only that Tara is there', async () => {
    log.clear();
    const sent = () => log.all().map(({ path, userName }) => `${userName}: ${path}`);
    const isThere = 'tara: /api/system/updateUserSession';
    // At midnight it would ask for the new day.
    await page.clock.setSystemTime(new Date().setHours(12));
    await page.clock.runFor(150_000);
    await expect.poll(sent).toEqual([isThere]);
    await page.clock.runFor(150_000);
    await expect.poll(sent).toEqual([isThere, isThere]);
  });

  await test.step('Without a network, Tara has no modules of Asha’s', async () => {
    await loseNetworkFromNextStart(page);
    await app.restart();
    await expect(page.getByText('There are no offline Modules.')).toBeVisible();
    await findNetwork(page);
    await press('Go Online');
    await logOut();
  });

  await test.step('Asha comes back to what she has left', async () => {
    expect(log.to('updateAnalytics')).toEqual([]);
    await signInAs(page, 'asha');
    await expect.poll(() => log.to('updateAnalytics')).toMatchObject([{ status: 200, userName: 'asha' }]);
    // The class goes on.
    await press('Cancel');
    await press('Search');
    await page.getByRole('searchbox').click();
    await expect(recentSearch).toBeVisible();
  });
});
