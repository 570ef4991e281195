import { expect, type Page } from '@playwright/test';

/** Chooses these options in a started quiz, up to pressing "Submit". A question without one is passed over. */
export async function answerQuiz(page: Page, choices: (string | undefined)[]) {
  // The pages beside the current one are built too.
  const card = page.getByTestId('carouselList').locator('> * > :not([inert])');
  // A click on a card that is still moving would have the test's own scrolling compete with the list's.
  const cardTop = async () => Math.round((await card.boundingBox())!.y);
  const restingTop = await cardTop();
  for (const [index, choice] of choices.entries()) {
    await expect(card).toContainText(`Question ${index + 1} of ${choices.length}`);
    await expect.poll(cardTop).toBe(restingTop);
    if (choice) await card.getByText(choice, { exact: true }).click();
    await card.getByRole('button', { name: index < choices.length - 1 ? 'Next' : 'Submit' }).click();
  }
}
