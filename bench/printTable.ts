import type { Row } from './Bench';

const amount = (value: number, unit: string) =>
  `${value.toLocaleString('en', { maximumFractionDigits: value < 100 ? 1 : 0 })} ${unit}`.trim();

export function printTable(rows: Row[]) {
  const lines = [
    ['', 'app', 'baseline', 'ratio'],
    ...rows.map(({ name, value, baseline, unit }) => [
      name,
      amount(value, unit),
      baseline === undefined ? '' : amount(baseline, unit),
      baseline ? `${(value / baseline).toFixed(2)} ×` : '',
    ]),
  ];
  const padded = (cell: string, column: number) => {
    const width = Math.max(...lines.map((line) => line[column]!.length));
    return column === 0 ? cell.padEnd(width) : cell.padStart(width);
  };
  console.log(lines.map((line) => line.map(padded).join('   ').trimEnd()).join('\n'));
}
