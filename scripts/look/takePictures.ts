import type { Page } from '@playwright/test';

/** A taller picture is shrunk by viewers until nobody can read it. */
const TALLEST_PICTURE = 1600;
const TALLEST_PAGE = 10 * TALLEST_PICTURE;

/** Makes the window as tall as the gallery page, or as the longest thing that scrolls on any other screen. */
export async function growToContent(page: Page) {
  const { width, height } = page.viewportSize()!;
  const hidden = await page.evaluate(() => {
    const gallery = [...document.querySelectorAll('[data-testid="gallery-page"]')];
    const scrolling = (gallery.length ? gallery : [...document.querySelectorAll('div')]).filter(
      (view) => /auto|scroll/.test(getComputedStyle(view).overflowY) && !view.closest('[aria-hidden="true"]'),
    );
    return Math.max(0, ...scrolling.map((view) => view.scrollHeight - view.clientHeight));
  });
  await page.setViewportSize({ width, height: Math.min(height + hidden, TALLEST_PAGE) });
}

/** Writes the window to the file, or in equal slices to numbered ones. */
export async function takePictures(page: Page, file: string) {
  const { width, height } = page.viewportSize()!;
  const count = Math.ceil(height / TALLEST_PICTURE);
  const slice = Math.ceil(height / count);
  const paths = numbered(file, count);
  for (const [index, path] of paths.entries())
    await page.screenshot({ path, clip: { x: 0, y: index * slice, width, height: slice } });
  return paths.map((path) => ({ path, width, height: slice }));
}

/** "a.png" for one, "a.1.png" and "a.2.png" for two. */
export const numbered = (file: string, count: number) =>
  Array.from({ length: count }, (_, index) =>
    count === 1 ? file : file.replace(/(\.\w+)?$/, `.${index + 1}$1`),
  );
