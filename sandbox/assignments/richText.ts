/*
 * Turns lightly marked text into the JSON of blocks in which answers are kept, and checks whether
 * a value has that shape. richText works line by line, while the links of all lines gather in one
 * list that the ranges point into by index.
 */
import { membersOf, parsed } from '../server/parsed';

const BLOCK_TYPES = {
  '## ': 'header-three',
  '- ': 'unordered-list-item',
  '1. ': 'ordered-list-item',
  '> ': 'blockquote',
};
const MARKS = /\*\*(.+?)\*\*|_(.+?)_|\[(.+?)\]\((.+?)\)/g;

/** The editor's format of a text with a block on each line, and with **bold**, _italic_ and [links](address). */
export function richText(written: string) {
  const entities: object[] = [];
  const blocks = written.split('\n').map((line, index) => {
    const [sign, type] = Object.entries(BLOCK_TYPES).find(([start]) => line.startsWith(start)) ?? [
      '',
      'unstyled',
    ];
    const inlineStyleRanges: object[] = [];
    const entityRanges: object[] = [];
    // Length of the marks already taken out of this line, as offsets count in the cleaned text.
    // With a bold "Hi", a space and an italic "you", the bold mark loses four signs, so the italic
    // one, found at 7, gets offset 3.
    let removed = 0;
    const text = line.slice(sign.length).replace(MARKS, (marked, bold, italic, label, url, at: number) => {
      const words: string = bold ?? italic ?? label;
      const range = { offset: at - removed, length: words.length };
      removed += marked.length - words.length;
      if (url)
        entityRanges.push({
          ...range,
          key: entities.push({ type: 'LINK', mutability: 'MUTABLE', data: { url } }) - 1,
        });
      else inlineStyleRanges.push({ ...range, style: bold ? 'BOLD' : 'ITALIC' });
      return words;
    });
    return { key: `web${index}`, text, type, depth: 0, inlineStyleRanges, entityRanges, data: {} };
  });
  // The spread turns positions in the list into the keys 0, 1 and so on, which the entity ranges
  // hold.
  return JSON.stringify({ entityMap: { ...entities }, blocks });
}

const isBlock = ({
  key,
  text,
  type,
  depth,
  inlineStyleRanges,
  entityRanges,
  data,
}: Record<string, unknown>) =>
  [key, text, type].every((value) => typeof value === 'string') &&
  typeof depth === 'number' &&
  [inlineStyleRanges, entityRanges].every(Array.isArray) &&
  !!data;

/** An empty answer is the empty text, never a content without blocks. */
export function isRichText(value: unknown): value is string {
  if (typeof value !== 'string') return false;
  const { entityMap, blocks } = membersOf(parsed(value));
  return (
    !value ||
    (!!entityMap && Array.isArray(blocks) && blocks.length > 0 && blocks.map(membersOf).every(isBlock))
  );
}
