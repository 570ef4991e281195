/*
 * Draws one page of a document on a canvas of that page's size. A page without a section becomes a
 * cover; otherwise a heading, a table or points, and a footer are drawn. The heading returns where
 * it ends, and the content shares out the height from there to the footer, so a heading of two
 * lines makes the rows or points lower and tighter.
 */
import { makeCanvas, type Canvas } from './makeCanvas';
import { lineHeightOf, linesOf, widthOf, write, type Type } from './lettering';
import type { Page } from './pagesOf';

const [NAVY, TEAL, PALE, RULE, INK, GREY, WHITE] = [
  '17405c',
  '1b9c8c',
  'f1f5f7',
  'd5dbdf',
  '2c363b',
  '62717a',
  'ffffff',
];
const MARGIN = 72;
const FOOTER = 96;
const GAP = 20;
const TALLEST_CARD = 220;

const bold = (size: number, colour: string): Type => ({ size, colour, weight: '700Bold' });

/** In Acme's house style, with type large enough for a phone. */
export function drawPage(page: Page) {
  const canvas = makeCanvas(page.size.width, page.size.height);
  if (page.section) {
    const { heading, points, rows } = page.section;
    const top = drawHeading(canvas, page.title, heading);
    // Rows win: a section that has both rows and points shows only its table.
    if (rows.length) drawTable(canvas, rows, top);
    else drawPoints(canvas, points, top);
    drawFooter(canvas, page);
  } else drawCover(canvas, page);
  return canvas;
}

function drawCover(canvas: Canvas, { title, moduleName, edition }: Page) {
  const { width, height } = canvas;
  canvas.rectangle(0, 0, width, height, NAVY);
  canvas.circle(width - 60, height - 30, 380, '1d5573');
  canvas.circle(width - 60, height - 30, 260, TEAL);
  canvas.circle(width - 340, height - 330, 44, 'f2b544');
  write(canvas, 'ACME ACADEMY', [MARGIN, MARGIN], bold(30, '8fdcd2'));
  // The title's end places the bar and the module name, so both move down when the title wraps.
  const below = write(canvas, title, [MARGIN, Math.round(0.28 * height)], bold(84, WHITE), 820);
  canvas.rectangle(MARGIN, below + 20, 120, 8, 'f2b544');
  write(canvas, moduleName, [MARGIN, below + 52], { size: 36, colour: 'cfdde6' }, 700);
  write(canvas, edition, [MARGIN, height - MARGIN - 32], { size: 26, colour: 'cfdde6' });
}

function drawHeading(canvas: Canvas, title: string, heading: string) {
  canvas.rectangle(0, 0, canvas.width, 16, NAVY);
  canvas.rectangle(0, 0, 240, 16, TEAL);
  write(canvas, title.toUpperCase(), [MARGIN, 60], bold(26, TEAL));
  return write(canvas, heading, [MARGIN, 98], bold(58, NAVY), canvas.width - 2 * MARGIN) + 28;
}

function drawPoints(canvas: Canvas, points: string[], top: number) {
  const width = canvas.width - 2 * MARGIN;
  // The step includes the gap. With 800 pixels left, six points get 133 each, so their cards are
  // 113 tall; few points stop at 240.
  const step = Math.min(TALLEST_CARD + GAP, Math.floor((canvas.height - FOOTER - top) / points.length));
  const type: Type = { size: 38, colour: INK };
  points.forEach((point, index) => {
    const middle = top + index * step + (step - GAP) / 2;
    const number = String(index + 1);
    // Must use the same width as the write below, or the text would not sit in the middle of its
    // card.
    const textHeight = linesOf(point, type, width - 160).length * lineHeightOf(type);
    canvas.rectangle(MARGIN, top + index * step, width, step - GAP, PALE);
    canvas.circle(MARGIN + 64, middle, 34, TEAL);
    write(canvas, number, [MARGIN + 64 - widthOf(number, bold(34, WHITE)) / 2, middle - 22], bold(34, WHITE));
    write(canvas, point, [MARGIN + 128, middle - textHeight / 2], type, width - 160);
  });
}

/** The first row names the columns. Each is as wide as its longest cell asks. */
function drawTable(canvas: Canvas, rows: string[][], top: number) {
  const width = canvas.width - 2 * MARGIN;
  const rowHeight = Math.min(104, Math.floor((canvas.height - FOOTER - GAP - top) / rows.length));
  // Measures in bold at size 32, with 24 pixels of padding on either side. No row may have fewer
  // cells than the first.
  const needs = rows[0]!.map(
    (_, column) => 48 + Math.max(...rows.map((row) => widthOf(row[column]!, bold(32, INK)))),
  );
  // Fits the columns to the page: needs of 1000 on a width of 856 give 0.856, and type of size 27.
  // Narrow tables are spread out, but their type stays at 32.
  const stretch = width / needs.reduce((sum, need) => sum + need);
  const size = Math.floor(32 * Math.min(1, stretch));
  rows.forEach((row, index) => {
    const y = top + index * rowHeight;
    if (index % 2 === 0) canvas.rectangle(MARGIN, y, width, rowHeight, index ? PALE : NAVY);
    const type = index ? { size, colour: INK } : bold(size, WHITE);
    let x = MARGIN + 24;
    row.forEach((cell, column) => {
      write(canvas, cell, [x, y + (rowHeight - lineHeightOf(type)) / 2], type);
      x += needs[column]! * stretch;
    });
  });
}

function drawFooter(canvas: Canvas, { edition, number }: Page) {
  const y = canvas.height - FOOTER + 12;
  const type = bold(26, NAVY);
  canvas.rectangle(MARGIN, y, canvas.width - 2 * MARGIN, 2, RULE);
  write(canvas, `Acme Academy · ${edition}`, [MARGIN, y + 22], { size: 24, colour: GREY });
  write(canvas, String(number), [canvas.width - MARGIN - widthOf(String(number), type), y + 20], type);
}
