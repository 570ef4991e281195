import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { type Block, type TableBlock, textOf } from './htmlBlocks';
import { htmlShades } from './htmlShades';
import { runsOf } from './previewOf';
import { useBodyText } from './useBodyText';

const CELL_PADDING = 8;
/** Of the font's size. A little more than the average, and a letter to spare, so that words aren't broken. */
const LETTER_WIDTH = 0.6;
/** A column is never narrower than its longest word, nor a column of sentences than `ofSentences`. */
const LETTERS = { least: 2, ofSentences: 10, most: 24 };

/** Fills the width, with more for the columns that hold more. A table that can't fit scrolls sideways. */
export function HtmlTable({
  renderBlocks,
  ...table
}: TableBlock & { renderBlocks: (blocks: Block[]) => ReactNode }) {
  const { drawnSize } = useBodyText();
  const widths = lettersPerColumn(table).map(
    (letters) => Math.ceil((letters + 1) * drawnSize * LETTER_WIDTH) + 2 * CELL_PADDING,
  );

  return (
    <ScrollView
      horizontal
      style={styles.frame}
      contentContainerStyle={[styles.content, { width: sum(widths) }]}
    >
      <View role="table" style={styles.table}>
        {table.rows.map((cells, row) => (
          <View key={row} role="row" style={styles.row}>
            {cells.map(({ blocks, column, span, isHeader, continues }) => {
              const width = sum(widths.slice(column, column + span));
              return (
                <View
                  key={column}
                  role={isHeader ? 'columnheader' : 'cell'}
                  style={[
                    styles.cell,
                    { flexBasis: width, flexGrow: width },
                    isHeader && styles.header,
                    row > 0 && !continues && styles.lineAbove,
                    column > 0 && styles.lineBefore,
                  ]}
                >
                  {renderBlocks(blocks)}
                </View>
              );
            })}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

function lettersPerColumn({ columns, rows }: TableBlock) {
  const needs = Array<number>(columns).fill(LETTERS.least);
  for (const { blocks, column, span } of rows.flat()) {
    const text = textOf(runsOf(blocks));
    const longestWord = text.split(/\s/).reduce((most, word) => Math.max(most, word.length), 0);
    const hasPicture = blocks.some((block) => block.kind === 'picture');
    const need = Math.max(
      longestWord,
      hasPicture ? LETTERS.ofSentences : Math.min(text.length, LETTERS.ofSentences),
    );
    for (let index = column; index < column + span; index++) {
      needs[index] = Math.max(needs[index] ?? 0, Math.min(need, LETTERS.most) / span);
    }
  }
  return needs;
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

const styles = AppStyleSheet.create({
  frame: { flexGrow: 0, borderWidth: 1, borderColor: htmlShades.line, borderRadius: 4 },
  content: { flexGrow: 1 },
  table: { flex: 1 },
  row: { flexDirection: 'row' },
  cell: { padding: CELL_PADDING, borderColor: htmlShades.line },
  header: { backgroundColor: htmlShades.fill },
  lineAbove: { borderTopWidth: 1 },
  lineBefore: { borderStartWidth: 1 },
});
