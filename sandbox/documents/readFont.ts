/*
 * Reads a TrueType file and returns a function that gives a character's advance and outlines, both
 * in ems. A character code becomes a glyph number, the number a place in the file, and the bytes
 * there become knots that are flattened into straight-sided outlines. A glyph made of parts goes
 * round again for each part. The file is read once and letters are kept after their first use, so
 * later calls cost a lookup.
 */
import { readFileSync } from 'node:fs';

import type { Point } from './stencilOf';

/** In ems, with y upwards from the baseline. */
interface Letter {
  advance: number;
  outlines: Point[][];
}

interface Knot {
  x: number;
  y: number;
  isOnCurve: boolean;
}

/** As much of TrueType as Latin text needs: no kerning, and accents are moved into place but not scaled. */
export function readFont(path: string) {
  const file = readFileSync(path);
  const word = (at: number) => file.readUInt16BE(at);
  // Directory entries follow a 12-byte header, and each has its table's offset 8 bytes after the
  // start of the tag.
  const table = (tag: string) => file.readUInt32BE(file.indexOf(tag, 12) + 8);
  const em = word(table('head') + 18);

  function glyphOf(code: number) {
    const maps = table('cmap');
    const offsets = Array.from(
      { length: word(maps + 2) },
      (_, i) => maps + file.readUInt32BE(maps + 8 + 8 * i),
    );
    const map = offsets.find((at) => word(at) === 4)!;
    // The length is in bytes, not entries, so it can be added to positions as it stands.
    const listLength = word(map + 6);
    let end = map + 14;
    // The segments ascend by their last code, so the first that ends at or after the code is the
    // only one that can hold it.
    while (word(end) < code) end += 2;
    const [start, delta, range] = [1, 2, 3].map((list) => end + 2 + list * listLength) as [
      number,
      number,
      number,
    ];
    // The code falls in a gap between segments: glyph 0 is the font's sign for a missing
    // character.
    if (word(start) > code) return 0;
    // A range offset counts from its own position in the file, which is why `range` is added to
    // what is read there.
    const base = word(range) ? word(range + word(range) + 2 * (code - word(start))) : code;
    // The delta works modulo 65536, so a large one steps backwards: 100 + 65500 gives 64.
    return (base + word(delta)) & 0xffff;
  }

  function outlinesOf(glyph: number): Point[][] {
    const isLong = word(table('head') + 50);
    // The short form of the list stores halved offsets.
    const place = (i: number) =>
      isLong ? file.readUInt32BE(table('loca') + 4 * i) : 2 * word(table('loca') + 2 * i);
    // No bytes between this glyph and the next means nothing to draw, as for a space.
    if (place(glyph) === place(glyph + 1)) return [];
    const at = table('glyf') + place(glyph);
    const count = file.readInt16BE(at);
    // A negative count marks a glyph made of parts. Both kinds begin after ten bytes, the count
    // and the bounding box.
    return count < 0 ? partsAt(at + 10) : knotsAt(file, at + 10, count).map((knots) => flattened(knots, em));
  }

  function partsAt(at: number): Point[][] {
    const flags = word(at);
    const size = flags & 1 ? 2 : 1;
    const [dx, dy] = [file.readIntBE(at + 4, size) / em, file.readIntBE(at + 4 + size, size) / em];
    const part = outlinesOf(word(at + 2)).map((points) => points.map(([x, y]): Point => [x + dx, y + dy]));
    // Bit 32 says that another part follows, right after this one's flags, glyph number and two
    // offsets.
    return flags & 32 ? [...part, ...partsAt(at + 4 + 2 * size)] : part;
  }

  const known = new Map<string, Letter>();
  return (character: string) => {
    if (!known.has(character)) {
      const glyph = glyphOf(character.charCodeAt(0));
      // Glyphs past the end of the list of widths share its last entry.
      const advance = word(table('hmtx') + 4 * Math.min(glyph, word(table('hhea') + 34) - 1)) / em;
      known.set(character, { advance, outlines: outlinesOf(glyph) });
    }
    return known.get(character)!;
  };
}

function knotsAt(file: Buffer, start: number, outlineCount: number): Knot[][] {
  // The file names each outline's last knot; adding one makes it an end that slice can use.
  const ends = Array.from({ length: outlineCount }, (_, i) => file.readUInt16BE(start + 2 * i) + 1);
  let at = start + 2 * outlineCount;
  at += 2 + file.readUInt16BE(at); // Past the hints.

  const flags: number[] = [];
  while (flags.length < ends.at(-1)!) {
    const flag = file[at++]!;
    // Bit 8 says that the next byte tells how many more times the flag is repeated.
    flags.push(...Array<number>(flag & 8 ? 1 + file[at++]! : 1).fill(flag));
  }
  /** Each value is a step from the last. The second bit gives a byte's sign, or says that there is no step. */
  function coordinates(byteBit: number, secondBit: number) {
    let value = 0;
    return flags.map((flag) => {
      if (flag & byteBit) value += file[at++]! * (flag & secondBit ? 1 : -1);
      else if (!(flag & secondBit)) value += file.readInt16BE((at += 2) - 2);
      return value;
    });
  }
  // The order matters: both calls move the shared `at`, and all the x steps come before the y
  // steps.
  const [xs, ys] = [coordinates(2, 16), coordinates(4, 32)];
  const knots = flags.map((flag, i) => ({ x: xs[i]!, y: ys[i]!, isOnCurve: !!(flag & 1) }));
  return ends.map((end, i) => knots.slice(ends[i - 1] ?? 0, end));
}

/** Turns each curve into four straight pieces. Between two knots off the curve, it passes half-way. */
const flattened = (knots: Knot[], em: number) =>
  knots.flatMap((knot, i): Point[] => {
    if (knot.isOnCurve) return [[knot.x / em, knot.y / em]];
    const towards = (other: Knot, axis: 'x' | 'y') =>
      other.isOnCurve ? other[axis] : (other[axis] + knot[axis]) / 2;
    const [before, after] = [knots.at(i - 1)!, knots[(i + 1) % knots.length]!];
    const along = (t: number, axis: 'x' | 'y') =>
      ((1 - t) ** 2 * towards(before, axis) + 2 * t * (1 - t) * knot[axis] + t ** 2 * towards(after, axis)) /
      em;
    // The curve's start is left out, since the piece or knot before has already given it.
    return [0.25, 0.5, 0.75, 1].map((t) => [along(t, 'x'), along(t, 'y')]);
  });
