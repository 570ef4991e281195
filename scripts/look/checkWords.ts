import type { Page } from '@playwright/test';

/** Words that go on in the next line without a hyphen, since their column is narrower than they are. */
export async function checkWords(page: Page) {
  const words = await page.evaluate(() => {
    const broken = new Set<string>();
    // Not the names of files and accounts, nor addresses.
    const pattern = /(?<![\w./@])[\p{Script=Latin}\p{Script=Arabic}]{2,}(?![./@]?\w)/gu;
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let text = texts.nextNode(); text; text = texts.nextNode()) {
      const element = text.parentElement!;
      if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      // Lines below it are those that "…" stands for.
      const { bottom } = element.getBoundingClientRect();
      for (const { 0: word, index } of text.nodeValue!.matchAll(pattern)) {
        const range = document.createRange();
        range.setStart(text, index);
        range.setEnd(text, index + word.length);
        const lines = [...range.getClientRects()].filter(
          (line) => line.width > 0 && line.bottom < bottom + 2,
        );
        if (new Set(lines.map((line) => Math.round(line.top))).size > 1) broken.add(word);
      }
    }
    return [...broken];
  });
  return words.map((word) => `Breaks inside "${word}"`);
}
