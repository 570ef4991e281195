import { expect, type Page } from '@playwright/test';

import { TAP } from './tap';

/** Chooses these options in a started quiz, up to pressing "Submit". A question without one is passed over. */
export async function answerQuiz(page: Page, choices: (string | undefined)[]) {
  // The pages beside the current one are built too.
  const card = page.getByTestId('carouselList').locator('> * > :not([inert])');
  for (const [index, choice] of choices.entries()) {
    await expect(card).toContainText(`Question ${index + 1} of ${choices.length}`);
    if (choice) await card.getByText(choice, { exact: true }).click(TAP);
    await card.getByRole('button', { name: index < choices.length - 1 ? 'Next' : 'Submit' }).click(TAP);
  }
}
