import { readFileSync } from 'node:fs';

import { glyphCharacter, hasGlyph, IconFontGlyphMap } from './IconFontGlyphMap';

/** The code points of a TrueType file, from its character map of format 12: runs of first and last. */
function codePointsOf(font: Buffer) {
  const cmap = font.readUInt32BE(font.indexOf('cmap') + 8);
  const maps = Array.from(
    { length: font.readUInt16BE(cmap + 2) },
    (_, i) => cmap + font.readUInt32BE(cmap + 8 + i * 8),
  );
  const map = maps.find((start) => font.readUInt16BE(start) === 12) ?? 0;
  return Array.from({ length: font.readUInt32BE(map + 12) }, (_, run) => {
    const first = font.readUInt32BE(map + 16 + run * 12);
    const last = font.readUInt32BE(map + 20 + run * 12);
    return Array.from({ length: last - first + 1 }, (_, i) => first + i);
  }).flat();
}

test('the table and the font file hold the same code points, each once', () => {
  const inTable = Object.values(IconFontGlyphMap).sort((one, other) => one - other);
  expect(codePointsOf(readFileSync('assets/fonts/fontImages.ttf'))).toEqual(inTable);
});

test('a code point follows from the position, unless the glyph has one of its own', () => {
  expect(glyphCharacter('add_filled')).toBe('\uE804');
  expect(glyphCharacter('answered')).toBe('\uF304');
  expect(glyphCharacter('book')).toBe('\uE815');
});

test('only an exact name finds a glyph', () => {
  expect(['add', 'icon-add', 'ad', 'Add', 'constructor', 7].filter(hasGlyph)).toEqual(['add']);
});
