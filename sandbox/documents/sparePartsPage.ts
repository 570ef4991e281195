/**
 * Makes up catalogue pages from their index alone, so that the same index gives the same page. The
 * word lists are walked at different paces: assemblies change with every page, models every 25
 * pages.
 */
const MODELS = ['Clear 100', 'Clear 200', 'Clear 300', 'Clear 500', 'Warm 6', 'Warm 9', 'Warm 12', 'Warm 16'];
const ASSEMBLIES = [
  'Inlet',
  'Pump',
  'Filter head',
  'Tank',
  'Drain',
  'Housing',
  'Control unit',
  'Outlet',
  'Wall mount',
];
const PARTS = [
  'O-ring',
  'Gasket',
  'Elbow',
  'Check valve',
  'Bracket',
  'Screw set',
  'Hose',
  'Clip',
  'Sensor',
  'Cover',
  'Seal kit',
  'Cable',
  'Spacer',
];

/**
 * Starts again after the last word. Page 30 is thus "Clear 200: Tank", with numbers from AC-1300
 * to AC-1308.
 */
const pick = (words: string[], number: number) => words[number % words.length]!;

/** One page of the catalogue, which can be as long as a test needs. */
export const sparePartsPage = (index: number) => ({
  heading: `${pick(MODELS, Math.floor(index / 25))}: ${pick(ASSEMBLIES, index)}`,
  points: [],
  rows: [
    ['Number', 'Part', 'Per unit', 'Kept in'],
    ...Array.from({ length: 9 }, (_, row) => [
      `AC-${1000 + 10 * index + row}`,
      pick(PARTS, index + 3 * row),
      String(1 + ((index + row * row) % 3)),
      (index + row) % 3 ? 'Van' : 'Depot',
    ]),
  ],
});
