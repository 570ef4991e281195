import type { Browser } from '@playwright/test';
import { readFileSync } from 'node:fs';

import { numbered } from './takePictures';

export interface Tile {
  path: string;
  width: number;
  height: number;
  caption: string;
  isBroken: boolean;
}

/** Viewers shrink a picture to about this size: five phones by two. */
const LONGEST_SIDE = 2020;
const GAP = 10;
const CAPTION = 44;

/** Lays the pictures side by side, on as many sheets as keep them readable. Gives the sheets' paths. */
export async function laySheets(browser: Browser, tiles: Tile[], file: string) {
  const fitting = (size: number) => Math.max(1, Math.floor((LONGEST_SIDE - GAP) / (size + GAP)));
  const columns = fitting(Math.max(...tiles.map(({ width }) => width)));
  const perSheet = columns * fitting(Math.max(...tiles.map(({ height }) => height)) + CAPTION);
  const paths = numbered(file, Math.ceil(tiles.length / perSheet));

  const page = await browser.newPage();
  for (const [index, path] of paths.entries()) {
    await page.setContent(sheetHtml(tiles.slice(index * perSheet, (index + 1) * perSheet), columns));
    await page.locator('main').screenshot({ path });
  }
  await page.close();
  return paths;
}

const sheetHtml = (tiles: Tile[], columns: number) => `<style>
  body, figure { margin: 0 }
  main { display: grid; grid-template-columns: repeat(${Math.min(columns, tiles.length)}, auto); gap: ${GAP}px;
    width: max-content; padding: ${GAP}px; background: #8b9298; color: white; font: bold 15px/18px sans-serif }
  figcaption { display: grid; place-content: center; height: ${CAPTION}px; overflow: hidden;
    text-align: center; background: #24292d }
  .broken { background: #c00 }
  img { display: block; width: 100% }
</style><main>${tiles.map(tileHtml).join('')}</main>`;

const tileHtml = ({ path, width, caption, isBroken }: Tile) => `<figure style="width: ${width}px">
  <figcaption class="${isBroken ? 'broken' : ''}">${caption.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`)}</figcaption>
  <img src="data:image/png;base64,${readFileSync(path, 'base64')}">
</figure>`;
