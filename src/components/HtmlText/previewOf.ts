import { type Block, type Run, textOf } from './htmlBlocks';

export interface Preview {
  /** The start of the text as one paragraph, all in one size. */
  runs: Run[];
  /** In place of the runs, when there is no text at all. */
  firstBlock?: Block;
  /** Known without drawing: there is more text than the lines can hold, or more than text. */
  hidesSomething: boolean;
}

/** More than fit on a line of a wide tablet. */
const LETTERS_PER_LINE = 200;
const FIRST_READ = 2000;

/** The first lines of some HTML. Only as much of it is parsed as they need. */
export function previewOf(
  html: string,
  lines: number,
  parse: (html: string) => Block[],
  letters = lines * LETTERS_PER_LINE,
): Preview {
  for (let length = FIRST_READ; ; length *= 4) {
    const blocks = parse(html.slice(0, length));
    const { runs, isCut } = cut(runsOf(blocks), lines, letters);
    if (isCut) return { runs, hidesSomething: true };
    if (length < html.length) continue;
    if (runs.length === 0) return { runs, firstBlock: blocks[0], hidesSomething: blocks.length > 1 };
    return { runs, hidesSomething: blocks.some(isMoreThanText) };
  }
}

/** The text of some blocks, each on a line of its own. */
export const runsOf = (blocks: Block[]): Run[] => joined(blocks.map(runsOfBlock), '\n');

function runsOfBlock(block: Block): Run[] {
  switch (block.kind) {
    case 'text':
      return block.runs.map((run) => ({ ...run, scale: undefined }));
    case 'quote':
      return runsOf(block.blocks);
    case 'list':
      return joined(
        block.items.map((item) => [{ text: `${item.marker} ` }, ...runsOf(item.blocks)]),
        '\n',
      );
    case 'table':
      return joined(
        block.rows.map((cells) =>
          joined(
            cells.map((cell) => runsOf(cell.blocks)),
            ' · ',
          ),
        ),
        '\n',
      );
    default:
      return [];
  }
}

const joined = (parts: Run[][], text: string) =>
  parts.filter((runs) => runs.length > 0).flatMap((runs, index) => (index > 0 ? [{ text }, ...runs] : runs));

function isMoreThanText(block: Block): boolean {
  if (block.kind === 'quote') return block.blocks.some(isMoreThanText);
  if (block.kind === 'list') return block.items.some((item) => item.blocks.some(isMoreThanText));
  return block.kind !== 'text' && block.kind !== 'rule';
}

function cut(all: Run[], lines: number, letters: number) {
  const text = textOf(all);
  const start = text.slice(0, letters).split('\n', lines).join('\n');
  if (start === text) return { runs: all, isCut: false };

  const runs: Run[] = [];
  // "…" stands for the full stop that it would else follow.
  let room = start.trimEnd().replace(/[.:]$/, '').length;
  for (const run of all) {
    if (room <= 0) break;
    runs.push({ ...run, text: run.text.slice(0, room) });
    room -= run.text.length;
  }
  return { runs: [...runs, { text: '…' }], isCut: true };
}
