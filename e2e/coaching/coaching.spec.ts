import { expect, test } from '../fixtures';
import { withOnly } from '../home/dashboardSteps';

test('a manager coaches the one who needs it most, from home and back', async ({ app, page, sandbox }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  withOnly('coaching')(sandbox);
  await app.start();
  await app.signIn('mateo');

  await expect(page.getByText('You have 3 learners to coach')).toBeVisible();
  await button('Coach your Team').click();
  await page.getByText('Asha Rao').first().click();
  await expect(page.getByText('Final Score : 6.5')).toBeVisible();
  await button('Coach Now').last().click();

  await page.getByLabel("Learner's Strength").fill('Customers ask for you by name.');
  await page.getByLabel("Learner's Opportunity").fill('Run the leak test before you pack up.');
  await page.getByLabel('Your Feedback').fill('Call me after the first three visits.');
  const chooser = page.waitForEvent('filechooser');
  await button('Any attachment').click();
  const photo = { name: 'leak test.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(20_000) };
  await (await chooser).setFiles(photo);
  await button('Upload').click();
  await expect(page.getByText('leak_test.jpg')).toBeVisible();
  // It comes a moment later, and would take the place of the next notice.
  await expect(page.getByText('File uploaded successfully!')).toBeVisible();
  await page.getByRole('checkbox').click();
  await button('Submit').click();

  await expect(page.getByText('Coaching Created Successfully')).toBeVisible();
  await expect(page.getByText('You have 2 learners to coach')).toBeVisible();
  const coaching = sandbox.records.coachings[0];
  expect(coaching).toMatchObject({
    coacheeUserId: 1001,
    coachingOpportunity: 'Run the leak test before you pack up.',
    isPublished: true,
    attachments: [{}],
  });
});
