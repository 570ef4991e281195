import type { Canvas } from './makeCanvas';
import { readFont } from './readFont';
import { stencilOf, type Point, type Stencil } from './stencilOf';

export interface Type {
  size: number;
  colour: string;
  weight?: '400Regular' | '700Bold';
}

const fonts: Record<string, ReturnType<typeof readFont>> = {};

const fontOf = ({ weight = '400Regular' }: Type) =>
  (fonts[weight] ??= readFont(
    `node_modules/@expo-google-fonts/nunito-sans/${weight}/NunitoSans_${weight}.ttf`,
  ));

export const widthOf = (text: string, type: Type) =>
  [...text].reduce((sum, character) => sum + fontOf(type)(character).advance * type.size, 0);

export const lineHeightOf = ({ size }: Type) => Math.round(1.3 * size);

/** Broken at blanks so that no line is wider than `width`. */
export function linesOf(text: string, type: Type, width: number) {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length && widthOf(longer, type) <= width) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

/** Writes from a top left corner, and returns where the last line ends below. */
export function write(canvas: Canvas, text: string, [left, top]: Point, type: Type, width = Infinity) {
  const lines = linesOf(text, type, width);
  lines.forEach((line, row) => {
    const baseline = top + row * lineHeightOf(type) + type.size;
    let pen = left;
    for (const character of line) {
      canvas.stamp(stencilFor(character, type), [pen, baseline], type.colour);
      pen += widthOf(character, type);
    }
  });
  return top + lines.length * lineHeightOf(type);
}

/** Kept, because a module's download asks for two hundred pages in a row. */
const stencils: Record<string, Stencil> = {};

const stencilFor = (character: string, type: Type) =>
  (stencils[`${character} ${type.size} ${type.weight}`] ??= stencilOf(
    fontOf(type)(character).outlines.map((points) =>
      points.map(([x, y]): Point => [x * type.size, -y * type.size]),
    ),
  ));
