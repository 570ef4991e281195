/*
 * Packs encoded H.264 frames into an MP4, which is a tree of boxes, each a length, a name and its
 * content. The small helpers write big-endian numbers, `box` nests them, and `mp4Of` builds the
 * tree from the inside out: type, index, then all frames in one block. The index holds the place
 * of that block in the file, so it is built twice, first only to learn its length.
 */
import { Buffer } from 'node:buffer';

/**
 * Typed arrays use the machine's byte order, and the swap turns little-endian into the big-endian
 * that MP4 wants.
 */
const longs = (...values) => Buffer.from(Uint32Array.from(values).buffer).swap32();
const shorts = (...values) => Buffer.from(Uint16Array.from(values).buffer).swap16();
const zeros = (count) => Buffer.alloc(count);

/**
 * The length counts its own 8 bytes of header: 4 bytes of content give 12. A part may be a string,
 * a buffer or an array of bytes.
 */
function box(name, ...parts) {
  const content = Buffer.concat(parts.map((part) => Buffer.from(part)));
  return Buffer.concat([longs(content.length + 8), Buffer.from(name), content]);
}

/**
 * 1.0 as a fixed-point number with 16 bits after the point. The last entry of the matrix below has
 * 30, so its 1.0 is 0x40000000.
 */
const ONE = 0x10000;
const UNTURNED = longs(ONE, 0, 0, 0, ONE, 0, 0, 0, 0x40000000);

/** H.264 frames, { bytes, isKey } each, as a file whose index comes first, so that it plays while it loads. */
export function mp4Of({ width, height, rate, description, frames }) {
  const count = frames.length;
  // Samples count from 1: key frames at indexes 0 and 40 are listed as 1 and 41.
  const keys = frames.flatMap(({ isKey }, index) => (isKey ? [index + 1] : []));
  const format = box(
    'avc1',
    zeros(6),
    shorts(1),
    zeros(16),
    shorts(width, height),
    longs(72 * ONE, 72 * ONE, 0),
    shorts(1),
    zeros(32),
    shorts(24, -1),
    box('avcC', description),
  );
  // Every frame lasts one tick and all lie in one chunk, so one run of durations and one offset
  // are enough.
  const samples = (offset) =>
    box(
      'stbl',
      box('stsd', longs(0, 1), format),
      box('stts', longs(0, 1, count, 1)),
      box('stss', longs(0, keys.length, ...keys)),
      box('stsc', longs(0, 1, 1, count, 1)),
      box('stsz', longs(0, 0, count, ...frames.map(({ bytes }) => bytes.length))),
      box('stco', longs(0, 1, offset)),
    );
  // The time scale is the frame rate, so the duration is simply the number of frames: 80 at a rate
  // of 10 are 8 seconds.
  const media = (offset) =>
    box(
      'mdia',
      box('mdhd', longs(0, 0, 0, rate, count), shorts(0x55c4, 0)),
      box('hdlr', longs(0, 0), 'vide', zeros(13)),
      box(
        'minf',
        box('vmhd', longs(1, 0, 0)),
        box('dinf', box('dref', longs(0, 1), box('url ', longs(1)))),
        samples(offset),
      ),
    );
  const index = (offset) =>
    box(
      'moov',
      box('mvhd', longs(0, 0, 0, rate, count, ONE), shorts(0x100), zeros(10), UNTURNED, zeros(24), longs(2)),
      box(
        'trak',
        box('tkhd', longs(3, 0, 0, 1, 0, count), zeros(16), UNTURNED, longs(width * ONE, height * ONE)),
        media(offset),
      ),
    );

  const kind = box('ftyp', 'isom', longs(0), 'isomavc1');
  // The offset takes 4 bytes whatever its value, so index(0) is as long as the final index. With
  // 24 bytes of type and an index of 1000, the frames start at 24 + 1000 + 8 = 1032, the 8 being
  // the header of 'mdat'.
  return Buffer.concat([
    kind,
    index(kind.length + index(0).length + 8),
    box('mdat', ...frames.map(({ bytes }) => bytes)),
  ]);
}
