import { type ChildNode, type Element, isTag, isText } from 'domhandler';
import { parseDocument } from 'htmlparser2';

import { type Block, type Layout, type ListBlock, type Marks, type Run, textOf } from './htmlBlocks';
import { colorOfParent, isHidden, readElement, webAddress } from './readElement';
import { readPicture, sizeInLine } from './readPicture';
import { readTable } from './readTable';

const names = (list: string) => new Set(list.split(' '));
/** These vanish with all that they hold. Any other unknown tag leaves its text. */
const DROPPED = names(
  'script style head title noscript template object embed svg button select textarea xml',
);
const isDropped = (element: Element) => DROPPED.has(element.name) || isHidden(element);
const PARAGRAPHS = names(
  'p div h1 h2 h3 h4 h5 h6 pre center address article aside section header footer main nav figure figcaption ' +
    'dl dt dd details summary ul ol li blockquote table caption tr td th',
);

// Broken or hostile HTML can nest without end; the call stack and the width of a phone can't.
const DEEPEST_ELEMENT = 200;
const DEEPEST_BOX = 5;

const PICTURE_LETTER = '\uFFFC';

interface Options {
  hidePictures?: boolean;
  spansTakeParentColor?: boolean;
  /** What the relative addresses of pictures start from. */
  baseUrl?: string;
}

interface Context extends Options {
  marks: Marks;
  layout: Layout;
  elements: number;
  /** The lists, quotations and tables around this place. */
  boxes: number;
}

/** Reads HTML into what can be drawn. Nothing of it is ever run. */
export function parseHtml(html: string, options: Options = {}): Block[] {
  return readBlocks(parseDocument(html).children, {
    marks: {},
    layout: {},
    elements: 0,
    boxes: 0,
    ...options,
  });
}

function readBlocks(nodes: ChildNode[], outer: Context): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];

  function endParagraph({ layout }: Context) {
    const tidy = layout.role === 'preformatted' ? runs : collapseSpaces(runs);
    // Editors space paragraphs with empty ones; here the gaps are all alike.
    if (textOf(tidy).trim()) blocks.push({ kind: 'text', ...layout, runs: trimLineBreaks(tidy) });
    runs = [];
  }

  function addPicture(
    element: Element,
    { marks, layout, hidePictures, baseUrl }: Context,
    paragraph: Context,
  ) {
    if (hidePictures) return;
    const { url, alt, width, height } = readPicture(element, baseUrl);
    if (!url) return void runs.push({ ...marks, italic: true, text: alt ?? '' });

    const size = sizeInLine({ width, height });
    if (size) return void runs.push({ ...marks, text: PICTURE_LETTER, picture: { url, alt, ...size } });
    endParagraph(paragraph);
    blocks.push({ kind: 'picture', ...layout, url, alt, width, height, href: marks.href });
  }

  /** `paragraph` is the context of the nearest element that makes one. */
  function read(node: ChildNode, context: Context, paragraph: Context) {
    const addText = (text: string) => {
      const isKept = paragraph.layout.role === 'preformatted';
      runs.push({ ...context.marks, text: isKept ? text : text.replace(/[ \t\r\n\f]+/g, ' ') });
    };
    if (isText(node)) return addText(node.data);
    if (!isTag(node) || isDropped(node)) return;
    if (node.name === 'br') return void runs.push({ ...context.marks, text: '\n' });
    if (context.elements >= DEEPEST_ELEMENT) return addText(plainTextOf(node));

    const inner = within(node, context);
    if (node.name === 'img') return addPicture(node, inner, paragraph);
    const own = readOwnBlocks(node, inner);
    if (own) {
      if (own.length > 0) endParagraph(paragraph);
      blocks.push(...own);
    } else if (PARAGRAPHS.has(node.name)) {
      endParagraph(paragraph);
      for (const child of node.children) read(child, inner, inner);
      endParagraph(inner);
    } else {
      for (const child of node.children) read(child, inner, paragraph);
    }
  }

  for (const node of nodes) read(node, outer, outer);
  endParagraph(outer);
  return blocks;
}

function within(element: Element, outer: Context): Context {
  const { marks, layout } = readElement(element);
  const imposed = outer.spansTakeParentColor && element.name === 'span' && colorOfParent(element);
  return {
    ...outer,
    marks: { ...outer.marks, ...marks, ...imposed },
    layout: { ...outer.layout, ...layout },
    elements: outer.elements + 1,
  };
}

/** The blocks of an element that is more than text. */
function readOwnBlocks(element: Element, context: Context): Block[] | undefined {
  const { name, attribs, children } = element;
  const { layout } = context;
  const boxed = { ...context, boxes: context.boxes + 1 };

  if (name === 'hr') return [{ kind: 'rule' }];
  if (name === 'iframe' || name === 'video' || name === 'audio') {
    const url = webAddress(attribs.src ?? children.find(isTag)?.attribs.src);
    return url ? [{ kind: 'frame', ...layout, url }] : [];
  }

  if (context.boxes >= DEEPEST_BOX) return undefined;
  if (name === 'blockquote') return [{ kind: 'quote', ...layout, blocks: readBlocks(children, boxed) }];
  if (name === 'ul' || name === 'ol') {
    const items = readItems(element, boxed);
    return items.length > 0 ? [{ kind: 'list', ...layout, items }] : [];
  }
  if (name === 'table') {
    const table = readTable(element, (cell) => readBlocks([cell], boxed));
    if (table.columns === 0) return undefined;
    const captions = children.filter((child) => isTag(child) && child.name === 'caption');
    return [...readBlocks(captions, boxed), { kind: 'table', ...layout, ...table }];
  }
  return undefined;
}

function readItems(list: Element, context: Context) {
  const items: ListBlock['items'] = [];
  for (const child of list.children) {
    const blocks = readBlocks([child], context);
    const previous = items.at(-1);
    // Editors put an inner list beside the item that it belongs to, not into it.
    if (previous && !(isTag(child) && child.name === 'li')) previous.blocks.push(...blocks);
    else if (blocks.length > 0) items.push({ marker: markerOf(list, items.length, context.boxes), blocks });
  }
  return items;
}

function markerOf({ name, attribs: { start = '', type } }: Element, index: number, depth: number) {
  if (name === 'ul') return depth === 1 ? '•' : '–';
  const first = parseInt(start, 10);
  const number = (Number.isNaN(first) ? 1 : first) + index;
  const isLetter = (type === 'a' || type === 'A') && number >= 1 && number <= 26;
  return `${isLetter ? String.fromCharCode(type.charCodeAt(0) + number - 1) : number}.`;
}

/** No space at the start of a line or after another, whichever elements the two stand in. */
function collapseSpaces(runs: Run[]): Run[] {
  let isAfterSpace = true;
  return runs.flatMap((run) => {
    const text = isAfterSpace ? run.text.replace(/^ /, '') : run.text;
    if (!text) return [];
    isAfterSpace = /[ \n]$/.test(text);
    return [{ ...run, text }];
  });
}

/** Without the empty lines before and the white space after. There is a run that holds more than that. */
function trimLineBreaks(runs: Run[]): Run[] {
  const hasWords = (run: Run) => run.text.trim() !== '';
  return runs.slice(runs.findIndex(hasWords), runs.findLastIndex(hasWords) + 1).map((run, index, all) => {
    const text = index === 0 ? run.text.replace(/^[\r\n]+/, '') : run.text;
    return { ...run, text: index === all.length - 1 ? text.trimEnd() : text };
  });
}

function plainTextOf(element: Element) {
  let text = '';
  const waiting: ChildNode[] = [element];
  for (let node; (node = waiting.pop());) {
    if (isText(node)) text += node.data;
    else if (isTag(node) && !isDropped(node))
      [...node.children].reverse().forEach((child) => waiting.push(child));
  }
  return text;
}
