import { objectsIn, parseObject } from '@/core/base/json';

import { generateBlockKey } from './generateBlockKey';

interface RichTextContent {
  entityMap: object;
  blocks: { text: string }[];
}

/** The words of a rich text, a line for each block. What is no rich text is taken as it is. */
export function richTextToPlain(raw: string) {
  const content = parseObject<RichTextContent>(raw);
  if (!content) return raw;
  return objectsIn(content.blocks)
    .map(({ text }) => text)
    .join('\n');
}

/** An unstyled block for each line. No text gives the empty text, not a content without blocks. */
export function plainToRichText(plain: string) {
  if (!plain) return '';
  const blocks = plain.split('\n').map((text) => ({
    key: generateBlockKey(),
    text,
    type: 'unstyled',
    depth: 0,
    inlineStyleRanges: [],
    entityRanges: [],
    data: {},
  }));
  return JSON.stringify({ entityMap: {}, blocks } satisfies RichTextContent);
}
