import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

import type { Library } from './linkLibraries';
import type { Project } from './makeProject';

const GENERATED = 'ios/build/generated/ios/ReactCodegen';

const filesIn = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' });

/**
 * React Native generates the headers of all libraries. One that a library asks of itself, and doesn't bring, is a second
 * copy, made by its podspec: the compiler refuses to read both.
 */
export function headerFaults(project: Project, libraries: Library[]) {
  const generated = filesIn(join(project.folder, GENERATED)).map((file) => basename(file));
  return libraries.flatMap(({ name, ios }) => {
    if (!ios) return [];
    const folder = dirname(ios.podspecPath);
    const files = filesIn(folder);
    const own = files.map((file) => basename(file));
    const ownImport = new RegExp(`^#import <${basename(ios.podspecPath, '.podspec')}/(.+\\.h)>`, 'gm');
    const imported = files
      .filter((file) => /\.(?:h|mm?)$/.test(file))
      .flatMap((file) => [...readFileSync(join(folder, file), 'utf8').matchAll(ownImport)])
      .map(([, header]) => basename(header!));
    return [...new Set(imported)]
      .filter((header) => generated.includes(header) && !own.includes(header))
      .map((header) => `${name}: iPhones' projects hold ${header} twice.`);
  });
}
