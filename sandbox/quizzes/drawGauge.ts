/*
 * Draws a round pressure gauge in layers on a fixed canvas, each layer covering the one before.
 * Shapes are reckoned as points around the dial's middle, and only painting or lettering moves
 * them to CENTRE. Scale, marks, figures and needle share one conversion from tenths of a bar to a
 * point, so they agree.
 */
import { lineHeightOf, widthOf, write, type Type } from '../documents/lettering';
import { makeCanvas } from '../documents/makeCanvas';
import { stencilOf, type Point } from '../documents/stencilOf';

const [WIDTH, HEIGHT] = [900, 450];
const CENTRE: Point = [WIDTH / 2, HEIGHT / 2];
const INK = '162c4c';
const FIGURES: Type = { size: 38, colour: INK, weight: '700Bold' };

/** In tenths of a bar. */
export const FULL_SCALE = 60;

/** The scale runs clockwise over three quarters of the dial. */
function onDial(tenths: number, radius: number): Point {
  // Zero lies at the lower left, 30 straight up and 60 at the lower right: 4.5 degrees for each
  // tenth.
  const angle = (0.75 + (1.5 * tenths) / FULL_SCALE) * Math.PI;
  return [radius * Math.cos(angle), radius * Math.sin(angle)];
}

function band(from: number, to: number, inner: number, outer: number) {
  const steps = Array.from({ length: 41 }, (_, step) => from + ((to - from) * step) / 40);
  // The inner arc runs backwards, so that the outline goes round the band without crossing itself.
  return [...steps.map((at) => onDial(at, outer)), ...steps.map((at) => onDial(at, inner)).reverse()];
}

/** A pressure gauge whose needle stands at this many tenths of a bar. */
export function drawGauge(tenths: number) {
  const canvas = makeCanvas(WIDTH, HEIGHT);
  const paint = (outline: Point[], colour: string) => canvas.stamp(stencilOf([outline]), CENTRE, colour);
  function label(text: string, [x, y]: Point, type: Type) {
    const corner: Point = [CENTRE[0] + x - widthOf(text, type) / 2, CENTRE[1] + y - lineHeightOf(type) / 2];
    write(canvas, text, corner, type);
  }

  canvas.rectangle(0, 0, WIDTH, HEIGHT, 'e6eef7');
  canvas.rectangle(0, CENTRE[1] - 36, WIDTH, 72, '93abc4');
  canvas.circle(...CENTRE, 190, '44607f');
  canvas.circle(...CENTRE, 176, 'ffffff');
  paint(band(10, 40, 150, 166), '7fd69b');
  paint(band(40, FULL_SCALE, 150, 166), 'f9a27f');
  for (let mark = 0; mark <= FULL_SCALE; mark += 5) {
    const isWhole = mark % 10 === 0;
    paint(band(mark - 0.2, mark + 0.2, isWhole ? 136 : 146, 166), INK);
    if (isWhole) label(String(mark / 10), onDial(mark, 110), FIGURES);
  }
  label('bar', [0, 124], { size: 32, colour: '44607f' });
  // The two rear corners lie 36 × 4.5 = 162 degrees from the tip on either side, behind the hub.
  paint([onDial(tenths, 148), onDial(tenths + 36, 32), onDial(tenths - 36, 32)], 'd6452a');
  canvas.circle(...CENTRE, 16, INK);
  return canvas;
}
