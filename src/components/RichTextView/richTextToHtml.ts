import { isObject, type JsonObject, objectsIn } from '@/core/base/json';

interface Range {
  /** Both count code points, so an emoji is one letter. */
  offset?: number;
  length?: number;
}

interface RichTextBlock {
  text?: unknown;
  type?: string;
  /** Of a list item: how many lists stand around its own. */
  depth?: number;
  inlineStyleRanges?: (Range & { style?: string })[];
  entityRanges?: (Range & { key?: number | string })[];
}

interface Entity {
  type?: string;
  data?: JsonObject;
}

/** Text in blocks, as authors' questions and explanations and learners' answers are stored. */
export interface RichTextBlocks {
  blocks?: RichTextBlock[];
  entityMap?: Record<string, Entity | undefined>;
}

type Entities = RichTextBlocks['entityMap'];

const BLOCK_TAGS = new Map([
  ['header-one', 'h1'],
  ['header-two', 'h2'],
  ['header-three', 'h3'],
  ['header-four', 'h4'],
  ['header-five', 'h5'],
  ['header-six', 'h6'],
  ['blockquote', 'blockquote'],
  ['code-block', 'pre'],
  ['ordered-list-item', 'ol'],
  ['unordered-list-item', 'ul'],
]);

const STYLE_TAGS = new Map([
  ['BOLD', 'b'],
  ['ITALIC', 'i'],
  ['UNDERLINE', 'u'],
  ['STRIKETHROUGH', 's'],
  ['CODE', 'code'],
  ['SUPERSCRIPT', 'sup'],
  ['SUBSCRIPT', 'sub'],
]);

/** The same text as HTML. All that the author wrote is escaped; unknown kinds of block and style are plain text. */
export function richTextToHtml({ blocks, entityMap }: RichTextBlocks, hasBoldParagraphs = false) {
  let html = '';
  /** The elements around the previous block, the outermost first. */
  let open: string[] = [];

  for (const block of objectsIn(blocks)) {
    const tag = BLOCK_TAGS.get(block.type ?? '') ?? 'p';
    const isItem = isList(tag);
    const wanted = isItem ? [...open.filter(isList).slice(0, Number(block.depth) || 0), tag] : [tag];
    const firstOther = wanted.findIndex((name, level) => name !== open[level]);
    const kept = firstOther < 0 ? wanted.length : firstOther;

    html +=
      closingTags(open.slice(kept)) +
      wanted
        .slice(kept)
        .map((name) => `<${name}>`)
        .join('');
    const words = lineOf(block, entityMap);
    const line = hasBoldParagraphs && tag === 'p' ? `<b>${words}</b>` : words;
    // Blocks of one kind are lines of one paragraph, which also keeps the empty ones.
    html += isItem ? `<li>${line}</li>` : firstOther < 0 ? `<br>${line}` : line;
    open = wanted;
  }
  return html + closingTags(open);
}

const isList = (tag: string) => tag === 'ol' || tag === 'ul';

const closingTags = (tags: string[]) =>
  tags
    .map((name) => `</${name}>`)
    .toReversed()
    .join('');

function lineOf(block: RichTextBlock, entities: Entities) {
  const letters = Array.from(typeof block.text === 'string' ? block.text : '');
  const styles = objectsIn(block.inlineStyleRanges);
  const marks = objectsIn(block.entityRanges);
  const edges = [...styles, ...marks].flatMap((range) => [startOf(range), endOf(range)]);
  const cuts = [...new Set([0, ...edges.filter((edge) => edge > 0 && edge < letters.length)])].sort(
    (a, b) => a - b,
  );

  return cuts
    .map((from, index) => {
      const covers = (range: Range) => startOf(range) <= from && from < endOf(range);
      const words = styles.filter(covers).reduce(
        (inner, { style = '' }) => {
          const tag = STYLE_TAGS.get(style);
          return tag ? `<${tag}>${inner}</${tag}>` : inner;
        },
        keepSpacing(escaped(letters.slice(from, cuts[index + 1]).join(''))),
      );
      const mark = marks.find(covers);
      return mark ? withEntity(words, entities?.[String(mark.key)]) : words;
    })
    .join('');
}

const startOf = (range: Range) => Number(range.offset) || 0;
const endOf = (range: Range) => startOf(range) + (Number(range.length) || 0);

function withEntity(words: string, entity: Entity | undefined) {
  const { src, url, href, alt } = isObject(entity?.data) ? entity.data : ({} as JsonObject);
  const address = escaped(String(src ?? url ?? href ?? ''));
  if (!address) return words;
  if (/^image$/i.test(String(entity?.type)))
    return `<img src="${address}" alt="${escaped(String(alt ?? ''))}">`;
  // An embedded film or file has only a blank for its words.
  return `<a href="${address}">${words.trim() || address}</a>`;
}

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const keepSpacing = (text: string) => text.replace(/ (?= )/g, '\u00a0').replaceAll('\n', '<br>');
