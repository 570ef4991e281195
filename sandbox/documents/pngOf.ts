/*
 * Packs a picture's raw RGB pixels into a PNG: signature, header, deflated rows and an empty end
 * chunk, each chunk framed by the helpers below.
 */
import { crc32, deflateSync } from 'node:zlib';

import type { Picture } from './makeCanvas';

export function pngOf({ width, height, pixels }: Picture) {
  // Every row opens with a zero: "not filtered".
  const rowBytes = 3 * width;
  const rows = Buffer.alloc((1 + rowBytes) * height);
  // Row y moves on by y + 1 bytes, as each row, its own included, brings a filter byte that alloc
  // left at zero.
  for (let y = 0; y < height; y++)
    pixels.copy(rows, y * (1 + rowBytes) + 1, y * rowBytes, (y + 1) * rowBytes);

  const eightBitRgb = Buffer.from([8, 2, 0, 0, 0]);
  return new Uint8Array(
    Buffer.concat([
      Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
      chunk('IHDR', Buffer.concat([bytesOf(width), bytesOf(height), eightBitRgb])),
      chunk('IDAT', deflateSync(rows, { level: 2 })),
      chunk('IEND', Buffer.alloc(0)),
    ]),
  );
}

/**
 * Four bytes, highest first: 300 gives 0, 0, 1, 44.
 */
const bytesOf = (number: number) => Buffer.from([24, 16, 8, 0].map((shift) => (number >>> shift) & 255));

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type), data]);
  // The length counts the data alone, but the checksum covers the type too.
  return Buffer.concat([bytesOf(data.length), body, bytesOf(crc32(body))]);
}
