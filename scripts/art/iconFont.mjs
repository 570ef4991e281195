// node scripts/art/iconFont.mjs: writes the icon font and the app's table of its code points from glyphs.mjs.
import { writeFileSync } from 'node:fs';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';

import { format, resolveConfig } from 'prettier';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

import { glyphs } from './glyphs.mjs';
import { iconShapes } from './phosphor.mjs';

/**
 * Goes into the font and into the table, so the app asks for the name that the font file carries.
 */
const FAMILY = 'fontello';
/**
 * Lies in Unicode's private use area, where no code point belongs to a real character.
 */
const FIRST_CODE = 0xe800;
const fontFile = new URL('../../assets/fonts/fontImages.ttf', import.meta.url);
const tableFile = fileURLToPath(new URL('../../src/theme/IconFontGlyphMap.ts', import.meta.url));

/**
 * A glyph without a code of its own gets one from its place in the list: the fourth gets 0xe803.
 * Adding or removing an entry before it moves its code, so font and table have to be written
 * together, both from these rows.
 */
const rows = Object.entries(glyphs).map(([name, glyph], position) => {
  // A plain string is an icon's name. An object may bring its own shapes, which win over the icon,
  // or a fixed code.
  const { icon, shapes, code } = typeof glyph === 'string' ? { icon: glyph } : glyph;
  return { name, shapes: shapes ?? iconShapes(icon), code: code ?? FIRST_CODE + position };
});

async function font() {
  const stream = new SVGIcons2SVGFontStream({
    fontName: FAMILY,
    fontHeight: 1000,
    descent: 150,
    normalize: true,
    round: 10,
  });
  for (const { name, shapes, code } of rows) {
    // The set keeps 8 units free on every side. Without them the small sizes are easier to read.
    const svg = `<svg viewBox="0 0 240 240"><g transform="translate(-8 -8)">${shapes}</g></svg>`;
    // The font stream reads name and character from a `metadata` property on each glyph's stream.
    const metadata = { name, unicode: [String.fromCodePoint(code)] };
    stream.write(Object.assign(Readable.from([svg]), { metadata }));
  }
  // Without the end, the text below would wait for ever for more glyphs.
  stream.end();
  // A fixed time stamp gives the same bytes at every run.
  return svg2ttf(await text(stream), { ts: 0, copyright: 'Phosphor Icons, MIT licence' }).buffer;
}

const table = `// Written by scripts/art/iconFont.mjs together with the font file: change scripts/art/glyphs.mjs, not this.

export const ICON_FONT_FAMILY = '${FAMILY}';

/** The code point of each glyph. Every glyph is one em wide and high, 850 of its 1000 units above the baseline. */
export const IconFontGlyphMap = {
${rows.map(({ name, code }) => `'${name}': 0x${code.toString(16)},`).join('\n')}
} as const;

export type GlyphName = keyof typeof IconFontGlyphMap;

export const hasGlyph = (name: unknown): name is GlyphName =>
  typeof name === 'string' && Object.hasOwn(IconFontGlyphMap, name);

/** The character that draws a glyph in the family \`ICON_FONT_FAMILY\`. */
export const glyphCharacter = (name: GlyphName) => String.fromCodePoint(IconFontGlyphMap[name]);
`;

// The font comes first: if it fails, the script stops here and the old table stays.
writeFileSync(fontFile, await font());
// The path tells Prettier that this is TypeScript. Where no configuration is found, the spread
// adds nothing and its defaults apply.
writeFileSync(tableFile, await format(table, { ...(await resolveConfig(tableFile)), filepath: tableFile }));
console.log(`${rows.length} glyphs`);
