const SHORT_TEXT = 150;
const HTML_LINES = 3;
const LETTERS = { usual: 150, withHeading: 70 };

/** How much of a text shows at first. None for a short one, which has no "Read More" and so is never cut. */
export function previewLimitsOf(text: string, isHtml: boolean, numberOfLines: number) {
  const bare = text.replace(/<p[^>]*>|<\/p>/g, '');
  if (bare.length + bare.split(' ').length <= SHORT_TEXT) return undefined;
  if (!isHtml) return { lines: numberOfLines };
  return { lines: HTML_LINES, letters: bare.includes('<h') ? LETTERS.withHeading : LETTERS.usual };
}
