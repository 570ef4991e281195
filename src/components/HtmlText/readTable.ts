import { type Element, isTag } from 'domhandler';

import type { Block, Cell } from './htmlBlocks';
import { isHidden } from './readElement';

const WIDEST_SPAN = 20;

const childrenNamed = (element: Element, names: RegExp) =>
  element.children.filter(isTag).filter((child) => names.test(child.name) && !isHidden(child));

/** A table's cells in their columns. What a tall cell covers, and what a short row lacks, is filled with empty ones. */
export function readTable(table: Element, readCell: (cell: Element) => Block[]) {
  const rowElements = childrenNamed(table, /^(tr|thead|tbody|tfoot)$/).flatMap((child) =>
    child.name === 'tr' ? [child] : childrenNamed(child, /^tr$/),
  );
  /** By first column: the last cell that began there, and the row in which it ends. */
  const above = new Map<number, { cell: Cell; lastRow: number }>();

  const rows = rowElements.map((rowElement, row) => {
    const cells: Cell[] = [];
    const continueTallCells = () => {
      let tall;
      while ((tall = above.get(widthOf(cells))) && tall.lastRow >= row) {
        cells.push({ ...tall.cell, blocks: [], continues: true });
      }
    };

    for (const element of childrenNamed(rowElement, /^t[dh]$/)) {
      continueTallCells();
      const span = Math.min(countOf(element.attribs.colspan), WIDEST_SPAN);
      const cell = {
        blocks: readCell(element),
        column: widthOf(cells),
        span,
        isHeader: element.name === 'th',
      };
      above.set(cell.column, { cell, lastRow: row + countOf(element.attribs.rowspan) - 1 });
      cells.push(cell);
    }
    continueTallCells();
    return cells;
  });

  const columns = rows.reduce((most, cells) => Math.max(most, widthOf(cells)), 0);
  for (const cells of rows) {
    const column = widthOf(cells);
    if (column < columns) cells.push({ blocks: [], column, span: columns - column });
  }
  return { columns, rows };
}

function widthOf(cells: Cell[]) {
  const last = cells.at(-1);
  return last ? last.column + last.span : 0;
}

const countOf = (attribute = '') => Math.max(parseInt(attribute, 10) || 1, 1);
