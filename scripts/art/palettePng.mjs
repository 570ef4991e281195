// Flat drawings have few colours. As a PNG with a palette they take a quarter of the room.
import { Buffer } from 'node:buffer';
import { crc32, deflateSync } from 'node:zlib';

const MOST_COLOURS = 256;

/** A PNG file from RGBA bytes. */
export function palettePng(rgba, width, height) {
  const pixels = Uint32Array.from({ length: width * height }, (_, i) => rgba.readUInt32BE(i * 4));
  const { palette, colours } = choosePalette(pixels);

  // Every row opens with a zero: "not filtered".
  const rows = Buffer.alloc((width + 1) * height);
  pixels.forEach((pixel, i) => (rows[i + 1 + Math.floor(i / width)] = colours.get(pixel).index));

  const alphas = palette.map(([, , , alpha]) => alpha);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', [...bytesOf(width), ...bytesOf(height), 8, 3, 0, 0, 0]),
    chunk(
      'PLTE',
      palette.flatMap((colour) => colour.slice(0, 3)),
    ),
    ...(alphas.some((alpha) => alpha < 255) ? [chunk('tRNS', alphas)] : []),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', []),
  ]);
}

/** Takes, again and again, the colour whose absence shows most. The others get the nearest one taken. */
function choosePalette(pixels) {
  const colours = new Map();
  for (const pixel of pixels) {
    if (!colours.has(pixel)) colours.set(pixel, { rgba: bytesOf(pixel), count: 0, error: 1e6, index: 0 });
    colours.get(pixel).count++;
  }
  const all = [...colours.values()];
  const palette = [];
  while (palette.length < Math.min(MOST_COLOURS, all.length)) {
    const { rgba } = all.reduce((one, other) =>
      other.count * other.error > one.count * one.error ? other : one,
    );
    for (const colour of all) {
      const error = colour.rgba.reduce((sum, byte, i) => sum + (byte - rgba[i]) ** 2, 0);
      if (error < colour.error) Object.assign(colour, { error, index: palette.length });
    }
    palette.push(rgba);
  }
  return { palette, colours };
}

const bytesOf = (number) => [24, 16, 8, 0].map((shift) => (number >>> shift) & 255);

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type), Buffer.from(data)]);
  return Buffer.concat([Buffer.from(bytesOf(data.length)), body, Buffer.from(bytesOf(crc32(body)))]);
}
