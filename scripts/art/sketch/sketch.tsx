// npm run sketch -- WHAT: drawings as a PNG, without building the app. Without arguments it explains itself.
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';

import { chromium } from '@playwright/test';
import type { ReactNode } from 'react';

import { CurrentTheme } from '@/theme/CurrentTheme';

import { findBrowser } from '../../browser.mjs';
import { findSubjects } from './findSubjects';
import { Tile } from './Tile';

const USAGE = `npm run sketch -- <key | family | figures | standing | moving | heads | hands> …
  --zoom N          enlarged N times (1: as its screen shows it)
  --crop X,Y,W,H    only this area of the canvas, 900 px wide
  --grid            the canvas's units over it
  --theme NAME      in this client's colour set
  --out FILE        instead of looks/sketch/<what>.png`;

const { renderToStaticMarkup } = require('react-dom/server') as {
  renderToStaticMarkup(node: ReactNode): string;
};

async function sketch() {
  const text = { type: 'string' } as const;
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: { zoom: text, crop: text, grid: { type: 'boolean' }, theme: text, out: text },
  });
  // Spaces and commas both part names: "heads,hands moving" gives three.
  const names = positionals.flatMap((list) => list.split(','));
  if (!names.length) return console.log(USAGE);

  // Has to come before findSubjects, which loads the sheets, and these read the theme.
  CurrentTheme.ThemeName(values.theme);
  // One view for all tiles. "--crop 10,10,40,20" becomes four numbers; without it crop stays
  // undefined and Tile shows the whole canvas.
  const view = {
    zoom: Number(values.zoom ?? 1),
    crop: values.crop?.split(',').map(Number),
    hasGrid: values.grid,
  };
  const tiles = names
    .flatMap(findSubjects)
    .map((subject, index) => <Tile key={index} {...subject} {...view} />);
  // Plain markup without scripts is enough, since the page is only photographed.
  const markup = renderToStaticMarkup(tiles);
  // Bad arithmetic in a drawing ends up as these words in the markup. It is only reported: the
  // picture is still made, so that one can see where.
  if (/NaN|undefined/.test(markup)) console.log('✗ A number in a path is missing.');

  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 2000, height: 800 } });
    await page.setContent(
      `<main style="display:inline-flex;flex-wrap:wrap;align-items:end;gap:12px;padding:12px;max-width:1500px;min-width:min-content;background:#e9ebee;font:12px sans-serif">${markup}</main>`,
    );
    // Relative to the folder the command runs in. Names are joined, as in heads-hands.png, and cut
    // at 80 characters to keep a long list from making an overlong file name.
    const path = resolve(values.out ?? `looks/sketch/${names.join('-').slice(0, 80)}.png`);
    // Takes the element, not the window, so the PNG is as large as the tiles need.
    await page.locator('main').screenshot({ path });
    console.log(path);
  } finally {
    // Also runs after an error; a browser left open would keep the process alive.
    await browser.close();
  }
}

// An unknown name or a failed browser start ends here, with an exit code that npm reports as a
// failure.
sketch().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
