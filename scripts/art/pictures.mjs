// node scripts/art/pictures.mjs [PART OF A NAME]: renders the drawings into /assets, the sandbox's pictures and the inline bitmaps.
import { Buffer } from 'node:buffer';
import { mkdirSync, writeFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

import { findBrowser } from '../browser.mjs';
import { backdrops } from './drawings/backdrops.mjs';
import { banners } from './drawings/banners.mjs';
import { brand } from './drawings/brand.mjs';
import { covers } from './drawings/covers.mjs';
import { guides } from './drawings/guides.mjs';
import { inline } from './drawings/inline.mjs';
import { lessons } from './drawings/lessons.mjs';
import { lettering } from './drawings/lettering.mjs';
import { onboarding } from './drawings/onboarding.mjs';
import { partnerLogos } from './drawings/partnerLogos.mjs';
import { avatars, portraits } from './drawings/portraits.mjs';
import { spots } from './drawings/spots.mjs';
import { symbols } from './drawings/symbols.mjs';
import { palettePng } from './palettePng.mjs';
import { svgOf } from './svgOf.mjs';

const ROOT = new URL('../../', import.meta.url);

/**
 * Keys are file paths. Where two sets share one, the later set's drawing wins.
 */
const drawings = {
  ...brand,
  ...backdrops,
  ...spots,
  ...onboarding,
  ...symbols,
  ...lettering,
  ...covers,
  ...banners,
  ...guides,
  ...lessons,
  ...partnerLogos,
  ...portraits,
  ...avatars,
  ...inline,
};

/** Runs in the browser. Gives Base64: of the finished file for a JPEG, else of the RGBA bytes. */
async function paint({ svg, width, height, isJpeg }) {
  // The encoding is needed: a bare # of a colour would end the data URL and cut the drawing off.
  const image = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(svg)}` });
  await image.decode();
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  // A JPEG is finished here. For the others the raw pixels go back, because palettePng picks the
  // colours itself.
  const blob = isJpeg
    ? await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 })
    : new Blob([context.getImageData(0, 0, width, height).data]);
  const reader = new FileReader();
  reader.readAsDataURL(blob);
  // The handler may be set after the reading has begun, as the load event comes in a later task.
  await new Promise((resolve) => (reader.onload = resolve));
  // Drops the "data:…;base64" in front. Base64 itself has no commas.
  return reader.result.split(',')[1];
}

const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const page = await browser.newPage();
  for (const [file, { size, density = 3, shapes }] of Object.entries(drawings)) {
    // Without an argument the part is empty and fits every name. With "Face", sadFace.png and
    // happyFace.png are drawn, among others with it in their path. Case counts.
    if (!file.includes(process.argv[2] ?? '')) continue;
    // Whole pixels, since the canvas and palettePng's rows both count in them: 33 units at a
    // density of 1.5 give 50, not 49.5.
    const [width, height] = size.map((side) => Math.round(side * density));
    const svg = svgOf({ size, shapes }, width, height);
    const isJpeg = file.endsWith('.jpg');
    // Base64 because the result crosses from the browser as a string; here it becomes bytes again.
    const painted = Buffer.from(await page.evaluate(paint, { svg, width, height, isJpeg }), 'base64');
    const picture = isJpeg ? painted : palettePng(painted, width, height);
    // Goes by the key alone, so a name in the inline set is written as an inline bitmap whichever
    // set its drawing came from.
    const isInline = file in inline;
    const target = new URL(`${isInline ? 'src/illustrations/bitmaps' : 'assets'}/${file}`, ROOT);
    // The dot resolves to the folder that holds the target, so a key with a new folder needs no
    // other change.
    mkdirSync(new URL('.', target), { recursive: true });
    // An inline bitmap is a text file with one quoted string, the whole data URL; the rest are
    // plain binary files.
    writeFileSync(target, isInline ? `"data:image/png;base64,${picture.toString('base64')}"\n` : picture);
  }
} finally {
  await browser.close();
}
