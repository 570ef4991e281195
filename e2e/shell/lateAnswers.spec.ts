import type { Page } from '@playwright/test';

import { withOnly } from '../home/dashboardSteps';
import { expect, test } from '../fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tapNotification = (page: Page, text: string) =>
  page.getByTestId('notification-card').getByRole('button', { name: text }).click();

test('a rating that is saved late leaves the post that the manager has begun meanwhile', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.letManagersAssess();
  await app.start();
  await app.signIn('mateo');
  await app.open('SkillAssessmentRequestView');
  await page.getByText('Yuki Tanaka').click();
  await page.getByRole('radio', { name: 'Level 2' }).click();

  sandbox.orders.delay(/reportee-assessments$/, 3000);
  await button(page, 'Complete Assessment').click();
  await button(page, 'Yes, Submit').click();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await app.open('CreateBuzzView', { buzzCreatePreReq: { contextId: 0 } });
  const post = page.getByRole('textbox').last();
  await post.fill('Half a thought');
  await expect(page.getByText('Assessment Completed!')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(post).toHaveValue('Half a thought');
});

test('a coaching that is sent while a notification lies over its form is not there to be sent again', async ({
  app,
  page,
  sandbox,
}) => {
  const feedback = 'Call me after the first three visits.';
  await app.start();
  await app.signIn('mateo');
  await app.open('CoachingCreationView', { reporteeItem: { userId: 1001, userName: 'Asha Rao' } });
  for (const label of ["Learner's Strength", "Learner's Opportunity", 'Your Feedback'])
    await page.getByLabel(label).fill(feedback);
  await page.getByRole('checkbox').click();
  sandbox.orders.delay(/api\/coaching$/, 3000);
  await button(page, 'Submit').click();

  sandbox.orders.sendPush('mateo', {
    title: 'Noor',
    body: 'invites you',
    my_custom_data: { eventType: '21', eventData: '{"teamId":202,"teamName":"Clear 500"}' },
  });
  await tapNotification(page, 'Noor');
  await expect(page.getByText('Coaching Created Successfully')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Clear 500' }).first()).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await expect(page.getByLabel('Your Feedback')).toHaveCount(0);
});

test('a tapped request to join is there in a team that is open, and a begun post stays beneath it', async ({
  app,
  page,
  sandbox,
}) => {
  const ask = (userId: number, title: string) => {
    sandbox.records.teamMembers.push({ teamId: 202, userId, memberStatus: 5, memberRole: 1 });
    sandbox.orders.sendPush('asha', {
      title,
      body: 'would like to join',
      my_custom_data: {
        eventType: '21',
        entityId: '202',
        eventData: '{"teamId":202,"teamName":"Clear 500"}',
      },
    });
  };
  sandbox.records.teamMembers = sandbox.records.teamMembers.filter(
    ({ teamId, memberStatus }) => teamId !== 202 || memberStatus !== 5,
  );
  await app.start();
  await app.signIn();
  ask(1002, 'Mateo');
  await tapNotification(page, 'Mateo');
  await page.getByRole('tab', { name: 'Requests received (1)' }).click();
  await button(page, 'Accept Mateo Lindqvist').click();
  await expect(page.getByText('No requests received')).toBeVisible();

  ask(1005, 'Noor');
  await tapNotification(page, 'Noor');
  await expect(button(page, /^Accept Noor/)).toBeVisible();

  await page.getByRole('tab', { name: 'Info' }).click();
  await button(page, /^Post to/).click();
  await page.getByRole('textbox').last().fill('Half a thought');
  ask(1003, 'Tara');
  await tapNotification(page, 'Tara');
  await expect(page.getByRole('tab', { name: 'Requests received (2)' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('textbox').last()).toHaveValue('Half a thought');
});

test('who taps the notification of a second code sees the second code', async ({ app, page, sandbox }) => {
  const training = sandbox.records.trainings.find(({ evaluateeId }) => evaluateeId === 1001)!;
  const tell = (type: 'START' | 'CONCLUDE', eventType: string) => {
    training.code = { type, expiresAt: Date.now() + 180_000 };
    sandbox.orders.sendPush('asha', { title: type, body: 'A code', my_custom_data: { eventType } });
  };
  await app.start();
  await app.signIn();
  tell('START', '70');
  await tapNotification(page, 'START');
  await expect(page.getByText('2468')).toBeVisible();
  tell('CONCLUDE', '71');
  await tapNotification(page, 'CONCLUDE');
  await expect(page.getByText('8642')).toBeVisible();
  await expect(page.getByText('2468')).toHaveCount(0);
});

test('a pupil joins the class that home offers', async ({ app, page, sandbox }) => {
  withOnly('liveNow')(sandbox);
  await app.start();
  await app.signIn('leo');
  await app.open('LiveModulesTabItem');
  sandbox.orders.startLiveSession(132);
  await button(page, 'Join').click();
  await expect(page.getByText('By: Tara Okafor')).toBeVisible();
});

test('the trainer’s call brings the class back before it hears the learner, whose post stays beneath it', async ({
  app,
  page,
  sandbox,
}) => {
  sandbox.orders.startLiveSession(104);
  const received = page.frameLocator('[data-testid=embedded-page]').getByRole('log').locator('li');
  await app.start();
  await app.signIn();
  await button(page, 'Join').click();
  await expect(received.filter({ hasText: 'pondrel_init' })).toHaveCount(1);

  const post = page.locator('textarea').last();
  for (const [call, told] of [
    ['trainer_turnon_av', 'user_turnon_av'],
    ['pondrel_maximize', 'pondrel_maximize'],
  ] as const) {
    sandbox.orders.sayOnLivePage({ type: 'ACTIVITYLAUNCH', message: { moduleId: 101 } });
    await button(page, 'Ok').click();
    await expect(page.getByRole('heading', { name: 'Fire Safety Basics' })).toBeVisible();
    if ((await post.count()) === 0) {
      await app.open('CreateBuzzView');
      await post.fill('Half a thought');
    }
    sandbox.orders.sayOnLivePage({ type: call });
    await button(page, 'Ok').click();
    await expect(received.filter({ hasText: told }).first()).toBeInViewport();
    await expect(post).toHaveValue('Half a thought');
  }
  await expect(received.filter({ hasText: 'pondrel_init' })).toHaveCount(1);
});
