import type { Page } from '@playwright/test';

import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { runIdOf } from '../../sandbox/records/surveys';
import { expect, test } from '../fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tapNotification = (page: Page, text: string) =>
  page.getByTestId('notification-card').getByRole('button', { name: text }).click();
const field = (page: Page) => page.getByRole('textbox').last();

test('a post that is being written outlasts the end of the class, and what is gone from the server', async ({
  app,
  page,
  sandbox,
}) => {
  const { orders } = sandbox;
  const push = (title: string, my_custom_data: object) => {
    orders.sendPush('asha', { title, body: 'News', my_custom_data });
    return tapNotification(page, title);
  };
  orders.startLiveSession(132);
  await app.start();
  await app.signIn();
  await button(page, 'Join').click();
  await expect(page.getByText('By: Tara Okafor')).toBeVisible();
  await app.open('CreateBuzzView');
  await field(page).fill('Half a thought');

  orders.endLiveSession(132);
  await expect(page.getByText(/session is concluded/i)).toBeVisible();
  await button(page, 'Ok').click();
  await expect(field(page)).toHaveValue('Half a thought');

  orders.deleteModule(101);
  await push('A module', { eventType: '35', entityId: '101' });
  await button(page, 'Ok').click();
  await button(page, 'Ok').click();
  await page.waitForTimeout(500);
  await expect(field(page)).toHaveValue('Half a thought');

  await push('A post', { eventType: '4', entityId: '99999' });
  await expect(page.getByText(/might have been deleted/)).toBeVisible();
  await button(page, 'Ok').click();
  await page.waitForTimeout(500);
  await expect(field(page)).toHaveValue('Half a thought');

  await button(page, 'Close').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await expect(page.getByText('By: Tara Okafor')).toHaveCount(0);
});

test('a half-answered survey comes up again by its reminder, and is there once', async ({
  app,
  page,
  sandbox,
}) => {
  const survey = page.frameLocator('iframe');
  const remind = (title: string) => {
    sandbox.orders.sendPush('asha', {
      title,
      body: 'A survey waits for you',
      my_custom_data: {
        eventType: '54',
        entityId: String(runIdOf(1001, 41)),
        eventData: '{"evaluationId":41,"evaluationName":"The New Van"}',
      },
    });
    return tapNotification(page, title);
  };
  await app.start();
  await app.signIn();
  await remind('Reminder');
  await survey.getByLabel('What should we change?').fill('The mirrors');
  await app.open('CreateBuzzView');
  await field(page).fill('Half a thought');
  await remind('Last reminder');
  await expect(survey.getByLabel('What should we change?')).toBeInViewport();
  await expect(survey.getByLabel('What should we change?')).toHaveValue('The mirrors');

  await survey.getByRole('button', { name: 'Submit' }).click();
  await survey.getByRole('button', { name: 'Close' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(field(page)).toHaveValue('Half a thought');
});

test('a half-taken quiz comes up again by its reminder, at the same question', async ({
  app,
  page,
  sandbox,
}) => {
  const [first, second] = quizTexts(1015);
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 101, moduleType: 1 } });
  await page.getByTestId('activity-row-1015').click();
  await button(page, 'Start Now').click();
  await page.getByText(first!.right).click();
  await button(page, 'Next').click();
  await expect(page.getByText(second!.question)).toBeInViewport();
  await app.open('MyWalletView');
  await expect(page.getByText(second!.question)).not.toBeInViewport();

  const my_custom_data = { eventType: '8', entityId: '1015', eventData: '{"activityType":3}' };
  sandbox.orders.sendPush('asha', { title: 'Reminder', body: 'A quiz waits for you', my_custom_data });
  await tapNotification(page, 'Reminder');
  await expect(page.getByText(second!.question)).toBeInViewport();
  await expect(page.getByText(first!.question)).not.toBeInViewport();
});

test('"Join" leads into the class also while the screen beneath still loads', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.signIn();
  sandbox.orders.delay(/\/module\//, 3000, { times: 10 });
  await app.open('ModuleDetailsView', { moduleData: { moduleId: 101 }, isFromNotification: true });
  sandbox.orders.startLiveSession(132);
  await button(page, 'Join').click();
  await expect(page.getByText('By: Tara Okafor')).toBeVisible();
});
