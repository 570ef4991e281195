import { build } from 'esbuild';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const ENDINGS = ['tsx', 'ts', 'jsx', 'js', 'mjs', 'cjs', 'json'];
const ASSETS = ['flow', 'jpg', 'png', 'ttf', 'wav'];
const IMPORT = /\b(?:from|import|import\(|require\()\s*['"]([^'"\n]+)['"]/g;

/** All that is left of a source. Most are written for Metro's compiler, which takes minutes. */
function importsOf(file) {
  const names = [...readFileSync(file, 'utf8').matchAll(IMPORT)].map(([, name]) => name);
  // In this form it is no error if there is no such file: the name may stand in a comment.
  return [...new Set(names)].map((name) => `try { require(${JSON.stringify(name)}) } catch {}`).join('\n');
}

/** The folders of the packages that a phone's bundle is made of. */
export async function packagesInApp(root, platform) {
  const { metafile } = await build({
    absWorkingDir: root,
    entryPoints: ['index.ts'],
    bundle: true,
    write: false,
    metafile: true,
    logLevel: 'silent',
    platform: 'neutral',
    mainFields: ['react-native', 'browser', 'main'],
    conditions: ['react-native'],
    resolveExtensions: [`.${platform}.`, '.native.', '.'].flatMap((start) =>
      ENDINGS.map((end) => start + end),
    ),
    loader: Object.fromEntries(ASSETS.map((ending) => [`.${ending}`, 'empty'])),
    plugins: [
      {
        name: 'imports alone',
        setup: (bundler) =>
          bundler.onLoad({ filter: /\.[cm]?[jt]sx?$/ }, ({ path }) => ({ contents: importsOf(path) })),
      },
    ],
  });
  const folders = Object.keys(metafile.inputs).map(
    (file) => /^.*node_modules\/(?:@[^/]+\/)?[^/]+/.exec(file)?.[0],
  );
  return [...new Set(folders)].filter(Boolean).map((folder) => join(root, folder));
}
