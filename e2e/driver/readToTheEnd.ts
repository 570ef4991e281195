import { expect, type Page } from '@playwright/test';

/** Reads a document of several pages. Returns its screen, since the one before stays beneath it. */
export async function readToTheEnd(page: Page, name: string, pages: number) {
  const screen = page.getByTestId('activityScreen-clipped').filter({ hasText: name });
  for (let shown = 1; shown <= pages; shown++) {
    await expect(screen.getByText(`${shown}/${pages}`, { exact: true })).toBeAttached();
    await screen
      .getByTestId('carouselList')
      .evaluate((list, step) => list.scrollBy(0, list.scrollHeight * step), 1 / pages);
  }
  return screen;
}
