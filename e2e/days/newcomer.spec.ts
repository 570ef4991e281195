import type { Page } from '@playwright/test';

import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { answerQuiz } from '../driver/answerQuiz';
import { signInAs } from '../driver/signInAs';
import { expect, test } from '../fixtures';

const MODULE = 101;
const PASSWORD = 'river-stone-7';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

test('a newcomer settles in, finds a module, completes it, and all of home knows', async ({
  app,
  page,
  sandbox,
}) => {
  // A clip really plays.
  test.slow();
  const { orders } = sandbox;
  const press = (name: string | RegExp) => button(page, name).click();
  const home = page.getByTestId('home-tab');

  /** Home's lower widgets load once they have been in view, and those above them may still grow. */
  const expectInWidget = (title: string, name: string | RegExp) =>
    expect(async () => {
      await home.getByRole('heading', { name: title, exact: true }).scrollIntoViewIfNeeded();
      await expect(button(page, name)).toBeVisible({ timeout: 1000 });
    }).toPass();

  orders.openGrowthEdition();
  orders.requireTerms();
  orders.makeNewLearner('noor');
  orders.changeUser('noor', { isUserOnboarded: false });
  orders.assignJourneys([72], 'noor');
  orders.addSurvey(MODULE);
  orders.changeActivity(1013, { isMandatory: false });
  orders.changeVideo(1014, { clip: 'practice' });
  orders.moveVideoQuestion(10141, 1500);
  orders.moveVideoQuestion(10142, 2500);
  await app.start();

  await test.step('The first sign-in: a code, a password, the house rules', async () => {
    await signInAs(page, 'noor');
    await page.getByLabel('One Time Password').fill('2468');
    await press('Verify OTP');
    await page.getByLabel('New Password').fill(PASSWORD);
    await page.getByLabel('Confirm Password').fill(PASSWORD);
    await press('Reset Password');
    await press('I accept');
  });

  await test.step('The onboarding: a role, its skills, a picture', async () => {
    await page.getByRole('radio', { name: 'Sales', exact: true }).click();
    await press('Continue');
    await expect(button(page, 'Remove Selling in the Field')).toBeVisible();
    await press('Continue');
    await page.getByRole('radio', { name: 'Avatar Setup 3' }).click();
    await press('Finish');
  });

  await test.step('Home, as it is on the first day', async () => {
    await expect(button(page, '0 Completed Module')).toBeVisible();
    await expect(button(page, /^Safety Refresher/)).toContainText('Not Started');
    await expectInWidget('Skills', 'Skills (4)');
    await expectInWidget('My Certificates', 'Create Certificate');
  });

  await test.step('She searches, and enrols', async () => {
    await press('Search');
    await page.getByRole('searchbox').fill('fire');
    await page.getByRole('searchbox').press('Enter');
    await press(/^Fire Safety Basics/);
    await press('Enroll Now');
    await press('Learn Now');
  });

  await test.step('A document, a link, a video that she may skip, and one that asks', async () => {
    await press(/^Next Activity The First Two Minutes/);
    await expect(page.getByRole('img', { name: 'Page 1 of 1' })).toBeVisible();
    await press('Next Activity (2/5)');
    await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Safety Week' })).toBeVisible();
    await press('Next Activity (3/5)');
    await press('Next Activity (4/5)');
    for (const answer of ['Pull the pin', 'At the base of the fire']) {
      await page.getByRole('radio', { name: answer }).click();
      await press('Submit');
    }
    await button(page, 'Play again').waitFor();
    await press('Next Activity (5/5)');
  });

  await test.step('The quiz, the survey, the certificate', async () => {
    await press('Start Now');
    await answerQuiz(
      page,
      quizTexts(1015).map(({ right }) => right),
    );
    await press('Yes');
    await expect(page.getByText('5 / 5')).toBeVisible();
    await press('Go back to listing');

    await expect(page.getByText('You earned 15 Points')).toBeVisible();
    await press('Take Survey');
    const survey = page.frameLocator('iframe').frameLocator('iframe');
    await survey.getByText('I will use it this week').click();
    const certificate = page.waitForEvent('download');
    await survey.getByRole('button', { name: 'Submit' }).click();
    expect((await certificate).suggestedFilename()).toMatch(/^Certificate/);
  });

  await test.step('Home agrees, without a reload', async () => {
    await press('Back');
    await expect(button(page, 'Learn Now')).toBeInViewport();
    await press('Back');
    await expect(page.getByRole('searchbox')).toBeInViewport();
    await press('Back');
    for (const figure of [
      '100% Completed',
      '5 Skills Enrolled',
      '1 Completed Module',
      '1 Certificate Earned',
    ])
      await expectInWidget('Your Learning Dashboard', figure);
    await expectInWidget('My Journey', /^Safety Refresher.*In-Progress/);
    await expectInWidget('Skills', /^Working Safely.*1 of 1/);
    await expectInWidget('My Certificates', /^Fire Safety Basics Issued by/);
  });

  await test.step('So do the journey and the leaderboard', async () => {
    await press(/^Safety Refresher/);
    await expect(page.getByText('20% Completed')).toBeVisible();
    await press('Back');
    await page.getByRole('tab', { name: 'Leaderboard' }).click();
    await expect(button(page, /^Noor Haddad/)).toContainText('50 Pts');
  });
});
