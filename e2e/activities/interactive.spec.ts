/*
 * Plays one lesson over three visits and checks what carries over between them. The first ends
 * with half read, a confirmed exit and a completion of false; the second resumes at a score of 40,
 * finishes and raises the score; the third must open at 90. Locators are resolved anew when used,
 * so the same constants serve the frame of a later visit.
 */
import { ModuleTypes } from '../../sandbox/records/modules';
import { expect, test } from '../fixtures';

test('a SCORM lesson is left half done, finished in a second visit, and remembered in a third', async ({
  app,
  page,
  sandbox,
}) => {
  const row = page.getByTestId('activity-row-1082');
  const frame = page.getByTestId('embedded-page');
  const lesson = frame.contentFrame();
  const back = page.getByTestId('activityHeader').getByRole('button', { name: 'Back' });
  const question = page.getByText('Close Confirmation');
  // The authtoken header carries the completion flag in base64, so it is decoded here; a request
  // without the header yields an empty string.
  const completions = () =>
    sandbox.log.to('updateAnalytics').map(({ headers }) => atob(headers.authtoken ?? ''));

  await app.start();
  await app.signIn();
  await app.open('ActivitiesView', { selectedModule: { moduleId: 108, moduleType: ModuleTypes.SELFPACED } });
  await row.click();
  await expect(lesson.getByText('Hello, Asha Rao')).toBeVisible();
  await lesson.getByRole('button', { name: 'Read the first half' }).click();
  await back.click();
  await expect(question).toBeVisible();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(frame).toHaveCount(0);
  expect(completions()).toEqual(['false']);
  await expect(row).not.toContainText('Completed');

  await row.click();
  await expect(lesson.getByText('Score: 40')).toBeVisible();
  await lesson.getByRole('button', { name: 'Finish the lesson' }).click();
  await lesson.getByRole('button', { name: 'Improve my score' }).click();
  await lesson.getByRole('button', { name: 'Improve my score' }).click();
  await lesson.getByRole('button', { name: 'Exit' }).click();
  await expect(frame).toHaveCount(0);
  await expect(row).toContainText('Completed');

  await page.getByTestId('module-completion').getByRole('button', { name: 'Close' }).click();
  await row.click();
  await expect(lesson.getByText('Score: 90')).toBeVisible();
});
