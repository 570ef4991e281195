import type { NativeView } from './NativeView';

/** In em, near NunitoSans. The first that fits holds. */
const LETTER_WIDTHS: [RegExp, number][] = [
  [/[\p{M}\p{Cf}]/u, 0],
  [/[ .,:;!|'()ijlIft]/, 0.28],
  [/[mwMW]/, 0.85],
  [/[A-Z\d]/, 0.62],
  [/[\p{Co}\p{Extended_Pictographic}\p{sc=Han}]/u, 1],
  [/\p{sc=Arabic}/u, 0.42],
];
const USUAL_WIDTH = 0.53;

const widths = new Map<string, number>();

function widthOf(text: string) {
  let sum = 0;
  for (const letter of text) {
    if (!widths.has(letter))
      widths.set(letter, LETTER_WIDTHS.find(([kind]) => kind.test(letter))?.[1] ?? USUAL_WIDTH);
    sum += widths.get(letter)!;
  }
  return sum;
}

/** An estimate: there are no fonts here. `room` is NaN where the width is free. */
export function measureText(view: NativeView, room: number) {
  const { fontSize, lineHeight, numberOfLines, multiline, placeholder } = view.props;
  const em = Number(fontSize) || 14;
  const paragraphs = (view.text || placeholder || '').split('\n').map((text: string) => widthOf(text) * em);
  const width = Math.min(Math.max(...paragraphs), Number.isNaN(room) ? Infinity : room);

  let lines = 0;
  for (const length of paragraphs) lines += Math.ceil(length / Math.max(width, em) - 0.01) || 1;
  const mostLines = view.isInput && !multiline ? 1 : numberOfLines || Infinity;
  return { width, height: Math.min(lines, mostLines) * (Number(lineHeight) || em * 1.3) };
}
