import type { Page } from '@playwright/test';

/** As the learner does it, for a test in which the sign-in is part of the story. */
export async function signInAs(page: Page, userName: string, password = `${userName}1234`) {
  await page.getByRole('textbox', { name: 'User ID' }).fill(userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
}
