import { Buffer } from 'node:buffer';

// MPEG-1 layer III, mono, 32 kHz, 32 kbit/s: a frame has 144 bytes and two granules of 18 ms.
const HEADER = [0xff, 0xfb, 0x18, 0xc0];
const FRAME_BYTES = 144;
const FRAMES_PER_NOTE = 28;
const LOUDEST = 192;

/** Spectral lines, 28 Hz apart. */
const TUNE = [15, 19, 23, 31, 23, 19, 15, 19, 23, 31, 23, 15];

const bits = (value, length) => value.toString(2).padStart(length, '0');

/** One line sounds and all below it are silent. They are coded in fours, with the table that only inverts them. */
function frame(line, gain) {
  const lines = `${'1111'.repeat(line >> 2)}${bits(15 - (8 >> (line % 4)), 4)}0`;
  const granule = `${bits(lines.length, 12)}${bits(0, 9)}${bits(gain, 8)}${bits(1, 30)}`;
  const body = `${bits(0, 18)}${granule}${granule}${lines}${lines}`.padEnd(
    8 * (FRAME_BYTES - HEADER.length),
    '0',
  );
  return [...HEADER, ...body.match(/.{8}/g).map((byte) => parseInt(byte, 2))];
}

/** An MP3 of twelve notes that die away, a second each. */
export const chime = () =>
  Buffer.from(
    TUNE.flatMap((line) =>
      Array.from({ length: FRAMES_PER_NOTE }, (_, age) => frame(line, LOUDEST - age)).flat(),
    ),
  );
