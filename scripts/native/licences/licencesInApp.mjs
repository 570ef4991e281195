import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';

import { packagesInApp } from './packagesInApp.mjs';

const TEXTS = new URL('texts/', import.meta.url);

/** For native libraries, and for packages that come without a text. Each begins with the names that it covers. */
const readOwnTexts = () =>
  readdirSync(TEXTS).map((file) => {
    const text = readFileSync(new URL(file, TEXTS), 'utf8');
    const lines = text.slice(0, text.indexOf('\n\n')).split('\n');
    return { title: parse(file).name, text, names: lines.flatMap((line) => line.split(': ')[0].split(', ')) };
  });

const textsIn = (folder) =>
  readdirSync(folder)
    .filter((file) => /^(?:licen[cs]e|copying|notice)/i.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8'));

/** The licence texts of all that a phone's app is made of. The title says what a text is for. */
export async function licencesInApp(root, platform) {
  const own = readOwnTexts();
  const namesByText = new Map();
  for (const folder of await packagesInApp(root, platform)) {
    const { name } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
    const texts = textsIn(folder);
    if (!texts.length && !own.some(({ names }) => names.includes(name)))
      throw new Error(
        `${name} brings no licence text: add its name to one in scripts/native/licences/texts.`,
      );
    for (const text of texts) namesByText.set(text, [...(namesByText.get(text) ?? []), name]);
  }
  const brought = [...namesByText].map(([text, names]) => ({ title: [...new Set(names)].join(', '), text }));
  return [...brought.sort((a, b) => a.title.localeCompare(b.title)), ...own];
}
