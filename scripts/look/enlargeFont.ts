import type { Page } from '@playwright/test';

/** Android's largest setting. */
const LARGEST = 2;

/** React's record of an element, or of a component above it. */
interface Fiber {
  type: unknown;
  return: Fiber | null;
  memoizedProps: { allowFontScaling?: boolean; maxFontSizeMultiplier?: number } | null;
}

/**
 * Does what a phone does with its largest font: every text grows as far as its own props allow, and the
 * app is told the scale. The browser's toolkit drops these props, so they are read from React.
 */
export async function enlargeFont(page: Page) {
  await page.evaluate((scale) => {
    window.tovrin.setFontScale(scale);
    const seen = new WeakSet<Element>();

    const observer = new MutationObserver(() => {
      for (const element of document.querySelectorAll<HTMLElement>('div, span, a, h1, input, textarea')) {
        if (seen.has(element)) continue;
        seen.add(element);
        const [, own] = Object.entries(element).find(([key]) => key.startsWith('__reactFiber')) ?? [];
        let fiber = (own as Fiber | undefined)?.return;
        while (fiber && typeof fiber.type !== 'string' && fiber.memoizedProps?.allowFontScaling === undefined)
          fiber = fiber.return;
        if (!fiber?.memoizedProps?.allowFontScaling) continue;

        const factor = Math.min(scale, fiber.memoizedProps.maxFontSizeMultiplier || scale);
        const { fontSize, lineHeight } = getComputedStyle(element);
        element.style.fontSize = `calc(${fontSize} * ${factor})`;
        if (lineHeight !== 'normal') element.style.lineHeight = `calc(${lineHeight} * ${factor})`;
      }
    });
    observer.observe(document.body, { childList: true, subtree: true });
    // For the texts that are there already.
    document.body.appendChild(new Comment()).remove();
  }, LARGEST);
}
