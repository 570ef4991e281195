import { stencilOf, type Point, type Stencil } from './stencilOf';

export type Canvas = ReturnType<typeof makeCanvas>;

/** Three bytes a pixel, row by row. */
export interface Picture {
  width: number;
  height: number;
  pixels: Buffer;
}

/** A white sheet to draw flat shapes on. Colours are six hex digits. */
export function makeCanvas(width: number, height: number) {
  const pixels = Buffer.alloc(3 * width * height, 255);

  /** In whole pixels. */
  function rectangle(x: number, y: number, across: number, down: number, colour: string) {
    const rgb = Buffer.from(colour, 'hex');
    for (let row = y; row < y + down; row++)
      pixels.fill(rgb, 3 * (row * width + x), 3 * (row * width + x + across));
  }

  /** Paints a shape with its origin at the nearest whole pixel. */
  function stamp({ left, top, rows }: Stencil, [x, y]: Point, colour: string) {
    const rgb = Buffer.from(colour, 'hex');
    const [firstX, firstY] = [Math.round(x) + left, Math.round(y) + top];
    rows.forEach((shares, row) => {
      if (firstY + row < 0 || firstY + row >= height) return;
      for (let column = Math.max(0, -firstX); column < Math.min(shares.length, width - firstX); column++) {
        const at = 3 * ((firstY + row) * width + firstX + column);
        for (let i = 0; i < 3; i++)
          pixels[at + i] = Math.round(pixels[at + i]! + shares[column]! * (rgb[i]! - pixels[at + i]!));
      }
    });
  }

  function circle(x: number, y: number, radius: number, colour: string) {
    const angles = Array.from({ length: 120 }, (_, step) => (step * Math.PI) / 60);
    const outline = angles.map((angle): Point => [radius * Math.cos(angle), radius * Math.sin(angle)]);
    stamp(stencilOf([outline]), [x, y], colour);
  }

  return { width, height, pixels, rectangle, stamp, circle };
}
