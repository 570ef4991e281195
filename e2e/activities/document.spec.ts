/*
 * Signs in, reads a three-page document by swiping, goes on to the next one and returns to the
 * list. Each swipe starts on the image of the page being left and waits for the image of the page
 * to come, so gestures can't overlap. The save is compared once, without polling, so it has to be
 * in the sandbox's log by the time the next document shows its first page.
 */
import type { Page } from '@playwright/test';

import { swipeUp } from '../driver/swipeUp';
import { expect, test } from '../fixtures';

const pageNamed = (page: Page, name: string) => page.getByRole('img', { name, exact: true });
const expectPage = (page: Page, name: string) => expect(pageNamed(page, name)).toBeVisible();

/** A swipe, and the wait until the other page is the one being read. */
async function swipe(page: Page, from: string, to: string) {
  await swipeUp(pageNamed(page, from));
  await expectPage(page, to);
}

test.use({ hasTouch: true });

test('a document that is read to its end is saved, opens the next, and is completed in the list', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 141, moduleType: 1 } });
  const row = page.getByTestId('activity-row-1411');
  await row.click();
  await expectPage(page, 'Page 1 of 3');
  await swipe(page, 'Page 1 of 3', 'Page 2 of 3');
  await swipe(page, 'Page 2 of 3', 'Page 3 of 3');

  await page.getByRole('button', { name: 'Next Activity (2/3)' }).click();
  await expectPage(page, 'Page 1 of 2');
  const saves = sandbox.log.to('updateAnalytics');
  // Exactly one save may be logged. The pattern accepts three whole numbers above zero, such as
  // [2,1,3], so a page with 0 fails it.
  expect(saves).toMatchObject([
    {
      status: 200,
      headers: { authtoken: btoa('true') },
      body: { closingActivity: true, metaData: expect.stringMatching(/^\[[1-9]\d*,[1-9]\d*,[1-9]\d*\]$/) },
    },
  ]);

  await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('activityHeader')).toHaveCount(0);
  await expect(row).toContainText('Completed');
  await expect(page.getByTestId('activity-row-1412')).not.toContainText('Completed');
});
