import type { AppDriver } from './AppDriver';

/** Starts the app, signs the learner in, and waits for the first post of the feed. */
export async function openFeed(app: AppDriver) {
  await app.start();
  await app.signIn();
  await app.page.getByRole('tab', { name: 'Buzz' }).click();
  await app.page
    .getByTestId(/^post-/)
    .first()
    .waitFor();
}
