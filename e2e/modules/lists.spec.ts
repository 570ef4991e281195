import type { Page } from '@playwright/test';

import type { AppDriver } from '../driver/AppDriver';
import { expect, test } from '../fixtures';

const [COMPLETED, MISSED, ENROLLED] = [6, 9, 16];
const NEWEST_FIRST = [114, 129, 110, 111, 116, 109, 106];

/** From the top down: the list reuses its rows, so their order in the page says nothing. */
const shownIn = (page: Page, list: string) =>
  expect.poll(() =>
    page
      .getByTestId(list)
      .getByTestId(/^module-card-\d+$/)
      .evaluateAll((cards) =>
        cards
          .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
          .map((card) => Number(card.getAttribute('data-testid')!.split('-').at(-1))),
      ),
  );

async function openList(app: AppDriver, key: number) {
  await app.start();
  await app.signIn();
  await app.open('MaxedSingleWidgetView', { key, title: 'Modules' });
}

test('the completed list recovers from a failure, is newest first, and narrows to the ticked skills', async ({
  app,
  page,
  sandbox,
}) => {
  const filter = page.getByRole('button', { name: /Filter/ });
  const skillOf = (id: number) => sandbox.records.modules.find(({ moduleId }) => moduleId === id)!.skillName;
  const skills = [skillOf(106), skillOf(111)];
  async function toggleSkills() {
    await filter.click();
    for (const name of skills) await page.getByRole('checkbox', { name }).click();
    await page.getByRole('button', { name: 'Apply' }).click();
  }

  sandbox.orders.fail('getCompletedModulesDetail', 500);
  await openList(app, COMPLETED);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await shownIn(page, 'completed-list').toEqual(NEWEST_FIRST);

  await toggleSkills();
  await shownIn(page, 'completed-list').toEqual(NEWEST_FIRST.filter((id) => skills.includes(skillOf(id))));
  await expect(filter).toContainText('2');

  await toggleSkills();
  await shownIn(page, 'completed-list').toEqual(NEWEST_FIRST);
  await expect(filter).not.toContainText(/\d/);
});

test('a missed module shows before its attendance has come, and does not open', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  const release = sandbox.orders.hold('getLearnerAttendanceStatus');
  await app.open('MaxedSingleWidgetView', { key: MISSED, title: 'Modules' });
  await shownIn(page, 'missed-list').toEqual([133]);
  release();

  const card = page.getByTestId('missed-list').getByTestId('module-card-133');
  await expect(card).toContainText('Missed on');
  await card.click();
  await card.click({ trial: true });
  await expect(card).toBeVisible();
});

test('the enrolled list holds nothing that is completed, and opens its modules', async ({ app, page }) => {
  await openList(app, ENROLLED);
  await shownIn(page, 'enrolled-list').toContain(134);
  await shownIn(page, 'enrolled-list').not.toContain(129);
  await page.getByTestId('enrolled-list').getByTestId('module-card-134').click();
  await expect(page.getByTestId('enrolled-list')).toBeHidden();
});

test('after a failure the certificate can be asked for again, and its picture opens', async ({
  app,
  page,
  sandbox,
}) => {
  const download = page.getByRole('button', { name: 'Download Certificate' });
  await app.start();
  await app.signIn();
  await app.open('ModuleCertificateView', { moduleData: { moduleId: 106 } });

  sandbox.orders.fail('generateCertificateForUser', 500);
  await download.click();
  await expect(page.getByText('Certificate download failed. Please try again later.')).toBeVisible();

  const opened = page.context().waitForEvent('page');
  await download.click();
  await expect(page.getByText('Certificate downloaded successfully')).toBeVisible();
  await expect((await opened).locator('img')).toHaveJSProperty('naturalWidth', 842);
  expect(sandbox.log.to('generateCertificateForUser').at(-1)?.body).toEqual({ courseId: 106 });

  await page.getByRole('button', { name: 'Close' }).click();
  await expect(download).toBeHidden();
});

test("a pupil's tab counts the completed modules, also after it is pressed or chosen in the menu", async ({
  app,
  page,
}) => {
  await app.start();
  await app.signIn('leo');
  const tab = page.getByRole('tab', { name: /^Completed Module/ });
  await expect(tab).toHaveAccessibleName('Completed Module (1)');
  await tab.click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  await expect(tab).toHaveAccessibleName('Completed Module (1)');

  await page.getByRole('tab', { name: 'Explore' }).click();
  await page.getByRole('button', { name: /menu/i }).click();
  await page.getByText('Completed Modules', { exact: true }).click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  await expect(tab).toHaveAccessibleName('Completed Module (1)');
});
