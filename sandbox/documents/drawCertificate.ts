/*
 * Draws a certificate on a canvas of fixed size and returns the canvas. Later shapes cover earlier
 * ones, so the order of the calls is the layering: frames, then centred text, then the seal and
 * the dates.
 */
import { makeCanvas } from './makeCanvas';
import { lineHeightOf, linesOf, widthOf, write, type Type } from './lettering';

const [WIDTH, HEIGHT] = [1400, 990];
const [NAVY, TEAL, GOLD, INK, GREY] = ['17405c', '1b9c8c', 'f2b544', '2c363b', '62717a'];

interface Wording {
  holder: string;
  course: string;
  authority: string;
  /** Written out. The last is empty where it never expires. */
  dates: [issued: string, expires: string];
}

/** A sheet that lies on its side, with a seal. */
export function drawCertificate({ holder, course, authority, dates: [issued, expires] }: Wording) {
  const canvas = makeCanvas(WIDTH, HEIGHT);
  const frame = (inset: number, colour: string) =>
    canvas.rectangle(inset, inset, WIDTH - 2 * inset, HEIGHT - 2 * inset, colour);
  // Filled sheets, each smaller than the last, leave a navy rim of 28 pixels and a gold one of 4
  // around the white.
  frame(0, NAVY);
  frame(28, GOLD);
  frame(32, 'ffffff');

  function centred(text: string, top: number, type: Type) {
    for (const line of linesOf(text, type, WIDTH - 280)) {
      write(canvas, line, [(WIDTH - widthOf(line, type)) / 2, top], type);
      top += lineHeightOf(type);
    }
    return top;
  }
  centred(authority.toUpperCase(), 96, { size: 30, colour: TEAL, weight: '700Bold' });
  centred('Certificate', 150, { size: 104, colour: NAVY, weight: '700Bold' });
  centred('This is to certify that', 322, { size: 30, colour: GREY });
  centred(holder, 372, { size: 64, colour: INK, weight: '700Bold' });
  centred('has successfully completed', 482, { size: 30, colour: GREY });
  centred(course, 534, { size: 50, colour: NAVY, weight: '700Bold' });

  // From large to small, so that rings of 14, 12 and 24 pixels remain around the gold centre.
  canvas.circle(WIDTH / 2, 800, 84, GOLD);
  canvas.circle(WIDTH / 2, 800, 70, TEAL);
  canvas.circle(WIDTH / 2, 800, 58, 'ffffff');
  canvas.circle(WIDTH / 2, 800, 34, GOLD);
  const columns = [{ label: 'Issued on', date: issued, left: 150 }];
  // This column starts at 930 and its rule ends at 1250, as far from the right edge as the first
  // column is from the left.
  if (expires) columns.push({ label: 'Valid until', date: expires, left: WIDTH - 470 });
  for (const { label, date, left } of columns) {
    write(canvas, date, [left, 770], { size: 34, colour: INK, weight: '700Bold' });
    canvas.rectangle(left, 824, 320, 2, GREY);
    write(canvas, label, [left, 836], { size: 26, colour: GREY });
  }
  return canvas;
}
