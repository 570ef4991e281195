import { getLapseData } from './getLapseData';

/** Newest first, by day of March. */
const snapshots = (...rows: [day: number, counters: Record<string, number | string>][]) => ({
  data: rows.map(([day, rowData]) => ({ fileName: `2026030${day}_153000_x.csv`, rowData })),
});

const days = (answer: Parameters<typeof getLapseData>[0], stopAtFirst = false) =>
  getLapseData(answer, stopAtFirst).map(({ title, data }) => [
    new Date(Number(title)).getDate(),
    data.map(({ key, value }) => `${key} ${value}`),
  ]);

test.each<[string, Parameters<typeof getLapseData>[0], unknown]>([
  ['a rise, where it happened', snapshots([3, { a: 3 }], [2, { a: '3' }], [1, { a: 2 }]), [[2, ['a 3']]]],
  ['no fall', snapshots([2, { a: 2 }], [1, { a: 4 }]), []],
  ['nothing from one snapshot', snapshots([1, { a: 9 }]), []],
  ['no rise from or to a word', snapshots([3, { a: 9 }], [2, { a: 'n/a' }], [1, { a: 1 }]), []],
  ['no station, rate or date', snapshots([2, { dsr: 2, rep_date: 2 }], [1, { dsr: 1, rep_date: 1 }]), []],
  [
    'by counter first, whatever the order of the snapshots',
    snapshots([1, { a: 1, b: 0 }], [3, { a: 2, b: 1 }], [2, { a: 1, b: 1 }]),
    [
      [3, ['a 2']],
      [2, ['b 1']],
    ],
  ],
  ['nothing at all', {}, []],
])('%s', (_, answer, expected) => expect(days(answer)).toEqual(expected));

test('for an alert the first lapse is enough', () => {
  const answer = snapshots([2, { a: 2, total_bad_scans: 2 }], [1, { a: 1, total_bad_scans: 1 }]);
  expect(days(answer, true)).toEqual([[2, ['a 2']]]);
  expect(getLapseData(answer)[0]!.data[1]!.title).toMatch(/^You have not updated the scan/);
});
