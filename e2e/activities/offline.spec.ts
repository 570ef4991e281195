/*
 * Downloads a module, uses it without a network across restarts, and checks that the progress
 * reaches the sandbox once the connection returns. The first test covers documents, the second a
 * video and a quiz. Both follow the same order: download while connected, lose the network,
 * restart, work, restart again to prove that progress was stored, then reconnect. The row and card
 * locators are looked up afresh when used and so keep working after a restart.
 */
import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { ModuleTypes } from '../../sandbox/records/modules';
import { answerQuiz } from '../driver/answerQuiz';
import { findNetwork, loseNetworkFromNextStart } from '../driver/loseNetwork';
import { readToTheEnd } from '../driver/readToTheEnd';
import { expect, test } from '../fixtures';

test('a module is downloaded and read without a network, and its progress arrives once that is back', async ({
  app,
  page,
  sandbox,
}) => {
  // Cuts the third document to the four pages that are expected later as Page 1 of 4.
  sandbox.orders.changeActivity(1413, { volume: 4 });
  // The clock has to be installed before the app starts, or the app's timers would run on the real
  // one and the later jump of 3000 ms wouldn't move them.
  await page.clock.install();
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 141, moduleType: ModuleTypes.SELFPACED } });
  await page.getByRole('button', { name: 'Download', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Downloaded!' })).toBeDisabled();

  // The loss takes effect at the next start, so the restart has to follow before the app is really
  // offline.
  await loseNetworkFromNextStart(page);
  await app.restart();
  const card = page.getByTestId('offline-modules').getByText('The Field Handbook');
  await card.click();
  await page.getByTestId('activity-row-1411').click();
  const first = await readToTheEnd(page, 'A Day in the Field', 3);
  // A blob: address shows that the page image comes from data held in the browser and not straight
  // from a server.
  await expect(first.locator('img[src^="blob:"]').first()).toBeAttached();
  await first.getByRole('button', { name: 'Next Activity (2/3)' }).click();
  const second = await readToTheEnd(page, 'Fault-Finding Chart', 2);
  await second.getByRole('button', { name: 'Next Activity (3/3)' }).click();
  await expect(page.getByRole('img', { name: 'Page 1 of 4' })).toBeVisible();

  await app.restart();
  await card.click();
  await expect(page.getByTestId('activity-row-1411')).toContainText('Completed');
  await expect(page.getByTestId('activity-row-1412')).toContainText('Completed');
  await expect(page.getByTestId('activity-row-1413')).toBeEnabled();
  expect(sandbox.log.to('updateAnalytics')).toEqual([]);

  await findNetwork(page);
  await page.clock.fastForward(3000);
  await page.getByRole('button', { name: 'Go Online' }).click();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await expect(page.getByTestId('offline-modules')).toHaveCount(0);
  // The sync may still be running when the home tab appears, hence the poll. Two entries are
  // expected, one for each document read to its end; the third was opened but not finished.
  await expect
    .poll(() =>
      sandbox.log.to('updateAnalytics').map(({ status, headers }) => [status, atob(headers.authtoken ?? '')]),
    )
    .toEqual([
      [200, 'true'],
      [200, 'true'],
    ]);
});

test('a downloaded video and quiz are played without a network, and arrive once each, in order', async ({
  app,
  page,
  sandbox,
}) => {
  test.slow();
  const [DOCUMENT, VIDEO, QUIZ] = [1191, 1194, 1197];
  const row = (id: number) => page.getByTestId(`activity-row-${id}`);
  const card = page.getByTestId('offline-modules').getByTestId('module-card-119');
  async function leave() {
    await page.getByTestId('activityHeader').getByRole('button', { name: 'Back' }).click();
    await expect(page.getByTestId('activityHeader')).toHaveCount(0);
  }

  // With the document done beforehand, the video and the quiz are what is left to complete
  // offline.
  sandbox.orders.completeActivities([DOCUMENT]);
  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 119, moduleType: ModuleTypes.SELFPACED } });
  await page.getByRole('button', { name: 'Download', exact: true }).click();
  await page.getByRole('button', { name: 'Downloaded!' }).waitFor();

  await loseNetworkFromNextStart(page);
  await app.restart();
  sandbox.log.clear();
  await card.click();
  await row(VIDEO).click();
  await page.getByRole('button', { name: 'Play again' }).waitFor();
  await leave();
  await expect(row(VIDEO)).toContainText('Completed');

  await row(QUIZ).click();
  await page.getByRole('button', { name: 'Start Now' }).click();
  await answerQuiz(
    page,
    quizTexts(QUIZ).map(({ right }) => right),
  );
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('5 / 5')).toBeVisible();
  await leave();
  await expect(row(QUIZ)).toContainText('Completed');

  await app.restart();
  await card.click();
  await expect(row(VIDEO)).toContainText('Completed');
  await row(QUIZ).click();
  await expect(page.getByText('5 / 5')).toBeVisible();

  await findNetwork(page);
  // Reads the sandbox's own records. The ids come out in the module's order, so this proves that
  // the three are completed but not which arrived first; the log below checks that the quiz was
  // started before it was submitted, once each.
  const completed = () =>
    moduleWithActivitiesFor(sandbox.records, 119)
      .activities.filter(({ isCompleted }) => isCompleted)
      .map(({ activityId }) => activityId);
  await expect.poll(completed).toEqual([DOCUMENT, VIDEO, QUIZ]);
  await expect
    .poll(() => sandbox.log.to(/startParticipantQuiz|submitQuizResponses/))
    .toMatchObject([
      { path: expect.stringContaining('startParticipantQuiz'), status: 200 },
      { path: expect.stringContaining('submitQuizResponses'), status: 200 },
    ]);
});
