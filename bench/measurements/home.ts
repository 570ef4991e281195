import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

import type { Measure } from '../Bench';
import { BENCH_ROOT } from '../buildApps';
import { noteModules, type Watched } from '../noteModules';

type WatchedHome = Watched & { runBeforeHome: number[] };

/** Home and its frame, and the form that was there before. */
const ON_SCREEN = ['home', 'shell', 'signin'];
/** Manifests, and what hears of messages and notifications as long as somebody is signed in. */
const NEEDED_EVERYWHERE = /\/manifest\.ts$|\/chat\/(push|service|support)\//;

/** A screen's code may load only when it is first shown. */
export const measure: Measure = ({ withApp }) =>
  withApp(async (app) => {
    await app.page.addInitScript(noteModules);
    await app.page.addInitScript(noteHome);
    await app.start();
    await app.signIn();
    const ids = await app.page.evaluate(() => (window as unknown as WatchedHome).runBeforeHome);

    const files = moduleFiles();
    const run = ids.flatMap((id) => files.get(id) ?? []);
    if (!run.some((file) => file.includes('/views/home/')))
      throw new Error('The count is blind: it missed home.');
    const early = run.filter((file) => {
      const feature = /\/components\/views\/(\w+)\//.exec(file)?.[1];
      return feature && !ON_SCREEN.includes(feature) && !NEEDED_EVERYWHERE.test(file);
    });
    early.forEach((file) => console.log(`  ${file}`));
    return [
      { name: 'Modules run before home stands', value: ids.length, unit: '' },
      { name: "  of features that aren't on the screen (none)", value: early.length, unit: '' },
    ];
  });

/** Runs in the page before its scripts. The widgets load their code afterwards. */
function noteHome() {
  new MutationObserver((_, observer) => {
    if (!document.querySelector('[data-testid="home-tab"]')) return;
    Object.assign(window, { runBeforeHome: [...(window as unknown as Watched).modulesRun.ids] });
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}

/** The bundle's modules have numbers. Each begins on a line of its own, and the source map knows its file. */
function moduleFiles() {
  const folder = `${BENCH_ROOT}/_expo/static/js/web/`;
  const files = new Map<number, string>();
  for (const script of readdirSync(folder).filter((name) => name.endsWith('.js'))) {
    const map = new SourceMap(JSON.parse(readFileSync(`${folder}${script}.map`, 'utf8')));
    let firstLine = 0;
    readFileSync(folder + script, 'utf8')
      .split('\n')
      .forEach((text, line) => {
        if (text.startsWith('__d(')) firstLine = line;
        const end = /,(\d+),(\[[\d,]*\]|\{.*\})\);?$/.exec(text);
        if (!end) return;
        const place = map.findEntry(line, end.index);
        if ('originalSource' in place && place.generatedLine >= firstLine)
          files.set(Number(end[1]), place.originalSource);
      });
  }
  return files;
}
