import { readFileSync } from 'node:fs';

const keysIn = (file: string, pattern: RegExp) =>
  [...readFileSync(file, 'utf8').matchAll(pattern)].map(([, key]) => key).sort();

/** For the practice edition alone. */
const NOT_A_CLIENTS = ['SANDBOX_URL', 'WORKBENCH'];

test('the example edition has every setting that a client can have, once, and no other', () => {
  const known = keysIn('src/core/state/buildSettings.ts', /^ +(?:\| )?'([A-Z\d_]+)'[,;]?$/gm);

  expect(keysIn('editions/example.env', /^#?([A-Z\d_]+)=/gm)).toEqual(
    known.filter((key) => !NOT_A_CLIENTS.includes(key!)),
  );
});
