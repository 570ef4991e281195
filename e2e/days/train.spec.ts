import type { Page } from '@playwright/test';

import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { answerQuiz } from '../driver/answerQuiz';
import { findNetwork, loseNetworkFromNextStart } from '../driver/loseNetwork';
import { readToTheEnd } from '../driver/readToTheEnd';
import { signInAs } from '../driver/signInAs';
import { expect, test } from '../fixtures';

const [DOCUMENT, VIDEO, QUIZ] = [1191, 1194, 1197];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

test('a module is downloaded, completed on the train, and arrives whole', async ({ app, page, sandbox }) => {
  test.slow();
  const { log, orders, records } = sandbox;
  const press = (name: string | RegExp) => button(page, name).click();
  const rows = page.getByTestId(/^activity-row-/);
  const toDo = (count: number) => page.getByRole('tab', { name: `Self-paced Module (${count})` });

  orders.changeActivity(DOCUMENT, { volume: 2 });
  await app.start();

  await test.step('At home: the module is fetched', async () => {
    await signInAs(page, 'asha');
    await press('View All, My Modules');
    await toDo(13).waitFor();
    await press(/^Our Code of Conduct/);
    await press('Download');
    await expect(button(page, 'Downloaded!')).toBeDisabled();
  });

  await test.step('On the train: each activity opens the next', async () => {
    await loseNetworkFromNextStart(page);
    await app.restart();
    log.clear();
    await press(/^Our Code of Conduct/);
    await press(/^Next Activity The Code/);
    await readToTheEnd(page, 'The Code', 2);
    await press('Next Activity (2/3)');
    await button(page, 'Play again').waitFor();
    await press('Next Activity (3/3)');
    await press('Start Now');
    await answerQuiz(
      page,
      quizTexts(QUIZ).map(({ right }) => right),
    );
    await press('Yes');
    await expect(page.getByText('5 / 5')).toBeVisible();
    await press('Go back to listing');
    await expect(rows).toContainText(['Completed', 'Completed', 'Completed']);
  });

  await test.step('The app is closed, and has forgotten nothing', async () => {
    await app.restart();
    await press(/^Our Code of Conduct/);
    await expect(rows).toContainText(['Completed', 'Completed', 'Completed']);
    await press('Back');
    expect(log.to(/updateAnalytics|ParticipantQuiz|ForParticipant/)).toEqual([]);
  });

  await test.step('At the station: everything is sent, and home knows', async () => {
    await findNetwork(page);
    await press('Go Online');
    await press('View All, My Modules');
    await toDo(12).waitFor();
  });

  await test.step('The next morning, on the train: the result still stands', async () => {
    await loseNetworkFromNextStart(page);
    await app.restart();
    await press(/^Our Code of Conduct/);
    await rows.last().click();
    await expect(page.getByText('5 / 5')).toBeVisible();
  });

  await test.step('A link that she taps there opens at the station', async () => {
    await app.start({}, `/?link=${encodeURIComponent('http://localhost:4000/web/#!/module/101')}`);
    await button(page, /^Our Code of Conduct/).waitFor();
    await findNetwork(page);
    await press('Go Online');
    await expect(page.getByText('Fire Safety Basics').first()).toBeVisible();
  });

  const activityOf = (usageId: unknown) =>
    records.usages.find(({ analyticsId }) => analyticsId === usageId)?.activityId;
  const completed = log
    .to('updateAnalytics')
    .filter(({ headers }) => headers.authtoken === btoa('true'))
    .map(({ body }) => activityOf((body as { analyticsId: number }).analyticsId));
  expect(completed).toEqual([DOCUMENT, VIDEO, QUIZ]);
  expect(log.to(/startParticipantQuiz|submitQuizResponses/)).toMatchObject([
    { path: expect.stringContaining('startParticipantQuiz'), status: 200 },
    { path: expect.stringContaining('submitQuizResponses'), status: 200 },
  ]);
});
