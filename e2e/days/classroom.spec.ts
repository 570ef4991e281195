import type { Page } from '@playwright/test';

import { Providers } from '../../sandbox/records/partners';
import { AppDriver } from '../driver/AppDriver';
import { PRETENDED_DEVICES } from '../driver/browserOptions';
import { filmOfCode } from '../driver/filmOfCode';
import { signInAs } from '../driver/signInAs';
import { expect, test } from '../fixtures';

const [MODULE, BATCH, SESSION] = [171, 17110, 171101];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

test.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 23.0225, longitude: 72.5714 },
  launchOptions: async ({ launchOptions, playwright }, provide, { project }) => {
    const code = JSON.stringify({ moduleId: MODULE, batchId: BATCH, sessionId: SESSION });
    const film = await filmOfCode(code, `${project.outputDir}/door`, playwright.chromium, launchOptions);
    const camera = [...PRETENDED_DEVICES, `--use-file-for-fake-video-capture=${film}`];
    await provide({ ...launchOptions, args: [...(launchOptions.args ?? []), ...camera] });
  },
});

test('a learner takes a seat, comes to the class, and has it behind her once the trainer closes it', async ({
  app,
  page,
  sandbox,
  browser,
}) => {
  test.slow();
  const { orders } = sandbox;
  const press = (name: string | RegExp) => button(page, name).click();
  const liveClass = page.locator('iframe[title="Live Module"]').contentFrame();

  // A room in a depot, with the trainer on its screen.
  orders.addClassrooms();
  orders.changeBatch(BATCH, { provider: Providers.LIVE_V2 });
  orders.moveBatch(BATCH, 2);
  await app.start();

  await test.step('Asha takes a seat', async () => {
    await signInAs(page, 'asha');
    await press('Search');
    await page.getByRole('searchbox').fill('height');
    await page.getByRole('searchbox').press('Enter');
    await press(/^Working at Height .* Classroom Module$/);
    await press('Enroll Now');
    await page.getByRole('searchbox').last().fill('Ahmedabad');
    await page.getByRole('searchbox').last().press('Enter');
    await expect(page.getByRole('button', { name: 'Enroll Now' })).toHaveCount(1);
    await press('Enroll Now');
    await expect(button(page, 'Learn Now')).toBeVisible();
  });

  await test.step('Her calendar has it', async () => {
    await press('Back');
    await press('Back');
    await press('Calendar');
    await expect(button(page, /Ahmedabad, Full Day/)).toBeVisible();
  });

  await test.step('At the door she scans the code', async () => {
    orders.moveBatch(BATCH, -0.5);
    await app.restart();
    await press('Scan QR Code');
    await expect(page.getByText(/successfully captured/)).toBeVisible();
    await press('Close');
  });

  await test.step('The trainer begins, and a post is read meanwhile', async () => {
    orders.startLiveSession(MODULE);
    await press('Join');
    await liveClass.getByRole('button', { name: 'Minimise' }).click();
    await page.getByRole('tab', { name: 'Buzz' }).click();
    await press(/5 Comments/);
    await expect(page.getByText('Borrowed!')).toBeVisible();
    await page.getByTestId('live-session-pill').getByRole('button').click();
    await liveClass.getByRole('button', { name: 'Leave' }).click();
    await expect(page.getByTestId('live-session-pill')).toHaveCount(0);
  });

  await test.step('The trainer closes the batch', async () => {
    orders.endLiveSession(MODULE);
    const tara = await browser.newPage();
    await new AppDriver(tara, sandbox).start();
    await signInAs(tara, 'tara');
    await button(tara, 'Menu').click();
    await button(tara, 'Classroom Module Completion').click();
    await button(tara, /^Working at Height/).click();
    await expect(button(tara, '1 Present Count')).toBeVisible();
    await button(tara, 'Mark as complete').click();
    await expect(tara.getByText('Marked as completed successfully.')).toBeVisible();
    await tara.close();
  });

  await test.step('Asha has it behind her', async () => {
    await press('Back');
    await page.getByRole('tab', { name: 'Home' }).click();
    await button(page, 'Refresh').press('Enter');
    await press('8 Completed Modules');
    await expect(button(page, /^Working at Height/)).toBeVisible();
  });
});
