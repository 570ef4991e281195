import { withOnly } from '../home/dashboardSteps';
import { AppDriver } from '../driver/AppDriver';
import { expect, test } from '../fixtures';

test('a corrected coaching leaves what its learner has learned', async ({ app, browser, page, sandbox }) => {
  const mapping = { moduleId: 101, skillId: null, metricId: null, hasEnrolled: true };
  const coachingId = sandbox.orders.coach({
    resetModuleProgress: true,
    isCoachingAccepted: true,
    moduleMapping: [mapping],
  });
  const coaching = () => sandbox.records.coachings.find((each) => each.coachingId === coachingId)!;
  await app.start();
  await app.signIn('mateo');
  await app.open('CoachingCreationView', {
    reporteeItem: { userId: 1001, userName: 'Asha Rao' },
    coachingId,
    userDetail: { coachingId },
  });
  await page.getByLabel('Your Feedback').fill('Call me after the first two visits.');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Coaching Updated Successfully')).toBeVisible();
  expect(coaching()).toMatchObject({
    isCoachingAccepted: false,
    resetModuleProgress: false,
    moduleMapping: [mapping],
  });

  const context = await browser.newContext();
  const hers = await context.newPage();
  const herApp = new AppDriver(hers, sandbox);
  await herApp.start();
  // What her manager has changed opens by itself.
  await herApp.authenticate('asha');
  await hers
    .getByRole('button', { name: /^Begin now/ })
    .first()
    .click();
  await expect(hers.getByRole('button', { name: /^Continue/ }).first()).toBeVisible();
  await expect.poll(() => coaching().isCoachingAccepted).toBe(true);
  expect(sandbox.log.to('resetUsersModuleProgress')).toEqual([]);
  await context.close();
});

test('a post with arrows and addresses arrives as it was typed', async ({ app, page, sandbox }) => {
  const typed = 'Route: Pune<Nashik<Delhi\n\nAsk Tara Okafor <tara@example.com>';
  await app.start();
  await app.signIn();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.getByRole('tab', { name: 'Buzz' }).click();
  await press('Create Buzz');
  await page.getByPlaceholder('What would you like to share today?').fill(typed);
  await press('Select share type');
  await page.getByRole('radio', { name: 'Share to all' }).click();
  await press('Post');
  await press('Proceed');
  const saved = sandbox.records.buzzPosts.at(-1)!;
  await expect(page.getByTestId(`post-${saved.buzzPostId}`)).toContainText('<tara@example.com>');
  expect(saved.buzzPostContent).toBe(typed);
});

test('a post that somebody has deleted leaves the feed', async ({ app, page, sandbox }) => {
  await app.start();
  await app.signIn();
  await page.getByRole('tab', { name: 'Buzz' }).click();
  const post = page.getByTestId(/^post-/).first();
  const id = Number((await post.getAttribute('data-testid'))!.slice('post-'.length));
  const { records } = sandbox;
  records.buzzPosts = records.buzzPosts.filter(({ buzzPostId }) => buzzPostId !== id);
  await post.click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await page.getByRole('tab', { name: 'Buzz' }).click();
  await expect(page.getByTestId(/^post-/).first()).toBeVisible();
  await expect(page.getByTestId(`post-${id}`)).toHaveCount(0);
});

test('a module that a pupil takes from "Explore" stands among "My Modules"', async ({ app, page }) => {
  await app.start();
  await app.signIn('leo');
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await tab('My Modules');
  await expect(page.getByTestId(/^module-card-/).first()).toBeVisible();
  await tab('Explore');
  const explore = page.getByTestId('explore-view');
  const offered = explore
    .getByRole('button', { name: 'Enroll Now' })
    .locator('..')
    .getByTestId(/^module-card-/)
    .filter({ hasText: 'Self-paced Module' })
    .first();
  const id = (await offered.getAttribute('data-testid'))!;
  const card = explore.getByTestId(id).first().locator('..');
  await card.getByRole('button', { name: 'Enroll Now' }).click();
  await expect(card.getByText('Enrolled', { exact: true })).toBeVisible();
  await tab('My Modules');
  await expect(page.getByTestId(id).filter({ visible: true }).first()).toBeVisible();
});

test('a card on home says so when its learner comes back enrolled', async ({ app, page, sandbox }) => {
  withOnly('recommended')(sandbox);
  await app.start();
  await app.signIn();
  const card = page.getByTestId('home-tab').getByText('Planning Your Territory').first();
  await card.click();
  await page.getByRole('button', { name: /^Enroll/ }).click();
  await expect(page.getByRole('tab', { name: 'Activities' })).toHaveAttribute('aria-selected', 'true');
  await page.goBack();
  await expect(page.getByTestId('home-tab').getByText('Enrolled', { exact: true })).toBeVisible();
});

test('home shows the journeys before it knows of others to join', async ({ app, page, sandbox }) => {
  withOnly('journey')(sandbox);
  sandbox.orders.delay('isSelfEnrollableJourneyAvailabe', 4000);
  await app.start();
  await app.signIn();
  const journey = page.getByText('Ready for Heat Pumps');
  const place = await journey.boundingBox();
  const explore = page.getByText('New Journeys');
  await expect(explore).toHaveCount(0);
  await expect(explore).toBeVisible();
  expect((await journey.boundingBox())?.x).toBe(place?.x);
});

test('the badge of unread chats outlives the home that showed it', async ({ app, page }) => {
  await app.start();
  await app.signIn();
  const chats = page.getByRole('tab', { name: /Chats/ });
  await expect(chats).toContainText(/\d/);
  await page.evaluate(() => window.tovrin.receiveLink('http://localhost:4000/#!/module/101'));
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(chats).toContainText(/\d/);
});
