import { ChunkPool } from './ChunkPool';

const piece = (mi: number, idx: string, data: string) => ({ mi, idx, data });

test('pieces are joined by their numbers, once, and messages do not mix', () => {
  const pool = new ChunkPool();
  const pieces = [
    piece(1, '2/3', ':'),
    piece(2, '1/2', '{"b":'),
    piece(1, '1/3', '{"a"'),
    piece(1, '1/3', '{"a"'),
    piece(1, '3/3', '1}'),
    piece(2, '2/2', '2}'),
    piece(1, '3/3', '1}'),
  ];
  expect(pieces.map((each) => pool.add(each))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
    { a: 1 },
    { b: 2 },
    undefined,
  ]);
});

test.each([
  ['no JSON', [piece(1, '1/1', '{"a":')]],
  ['a piece beyond the count', [piece(1, '1/2', '{}'), piece(1, '3/2', '')]],
  ['an unreadable number', [piece(1, 'x', '{}')]],
  ['a number that is no text', [piece(1, { toString: 1 } as never, '{}')]],
  ['no number', [{ mi: 1, data: '{}' }]],
])('%s gives no message', (_, pieces) => {
  const pool = new ChunkPool();
  expect(pieces.map((each) => pool.add(each)).filter(Boolean)).toEqual([]);
});

test('of many unfinished messages the oldest are given up', () => {
  const pool = new ChunkPool();
  for (let mi = 1; mi <= 100; mi++) pool.add(piece(mi, '1/2', '{'));
  expect(pool.add(piece(100, '2/2', '}'))).toEqual({});
  expect(pool.add(piece(1, '2/2', '}'))).toBeUndefined();
});
