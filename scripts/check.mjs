// npm run check [-- FOLDER…]: types, lint, format and floors. With folders, only their findings.
import './setup.mjs';

import { spawn } from 'node:child_process';

const folders = process.argv.slice(2).map((folder) => folder.replace(/^\.\//, ''));
const targets = folders.length ? folders : ['.'];
const tsc = (name) => [
  'typescript/bin/tsc',
  ...`-p ${name}.json --noEmit --pretty false --incremental --tsBuildInfoFile .cache/${name}`.split(' '),
];

const cruise = (...args) => ['dependency-cruiser/bin/dependency-cruise.mjs', ...args];

const checks = [
  { name: 'types', command: tsc('tsconfig'), readsEverything: true },
  { name: 'types in the browser', command: tsc('tsconfig.web'), readsEverything: true },
  { name: 'types on the phones', command: tsc('tsconfig.phone'), readsEverything: true },
  {
    name: 'lint',
    command: [
      'eslint/bin/eslint.js',
      ...'--max-warnings 0 --no-warn-ignored --cache --cache-location .cache/eslint --no-error-on-unmatched-pattern'.split(
        ' ',
      ),
      ...targets,
    ],
  },
  {
    name: 'format (npm run format -- FOLDER mends it)',
    command: ['prettier/bin/prettier.cjs', '--list-different', '--ignore-unknown', '--cache', ...targets],
  },
  { name: 'floors', command: cruise('src'), readsEverything: true },
  {
    name: 'features',
    command: cruise('src/components/views', '--config', '.dependency-cruiser.features.cjs'),
    readsEverything: true,
  },
];

function run([program, ...args]) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [`node_modules/${program}`, ...args]);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => (output += chunk));
    child.on('close', (code) => resolve(code === 0 ? '' : output || `Ended with code ${code}.`));
  });
}

/** A finding of the compiler or the floor check is one line and the deeper indented lines below it. */
const withinFolders = (findings) =>
  findings
    .split(/\n(?=\S| {2}error )/)
    .filter((finding) => folders.some((folder) => finding.includes(folder)))
    .join('\n');

const results = await Promise.all(
  checks.map(async ({ name, command, readsEverything }) => {
    const findings = await run(command);
    return { name, findings: folders.length && readsEverything ? withinFolders(findings) : findings };
  }),
);
for (const { name, findings } of results) console.log(findings ? `✗ ${name}\n${findings}` : `✓ ${name}`);
process.exitCode = results.some(({ findings }) => findings) ? 1 : 0;
