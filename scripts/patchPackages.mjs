// Mends packages that, as they are published, phones can't be built with, or that fail people or our tests. A file in
// patches/ says why and how, in the form of "diff -u". Uses only what Node brings.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

export function patchPackages() {
  for (const name of readdirSync('patches')) {
    // On Windows, clones older than .gitattributes have returns in them.
    const patch = readFileSync(`patches/${name}`, 'utf8').replaceAll('\r', '');
    const [, ...files] = patch.split(/^--- .*\n\+\+\+ b\//m);
    for (const part of files) {
      const [file, ...hunks] = part.split(/\n@@ .*\n/);
      const text = readFileSync(file, 'utf8');
      const patched = hunks.reduce(applyHunk, text);
      if (patched === undefined)
        throw new Error(
          `patches/${name} doesn't fit ${file}. Run "npm ci", which takes out an older form of it. Should that not help, ` +
            'see whether the package still needs it.',
        );
      if (patched !== text) writeFileSync(file, patched);
    }
  }
}

/** Needs unchanged lines on both sides: without them, a change could look as if it were there already. */
function applyHunk(text, hunk) {
  const without = (sign) =>
    hunk
      .split('\n')
      .filter((line) => !line.startsWith(sign))
      .map((line) => line.slice(1))
      .join('\n');
  const [before, after] = [without('+'), without('-')];
  if (text?.includes(after)) return text;
  return text?.split(before).length === 2 ? text.replace(before, () => after) : undefined;
}
