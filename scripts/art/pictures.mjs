// node scripts/art/pictures.mjs [PART OF A NAME]: renders the drawings into /assets, and the sandbox's covers.
import { Buffer } from 'node:buffer';
import { readFileSync, writeFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

import { findBrowser } from '../browser.mjs';
import { backdrops } from './drawings/backdrops.mjs';
import { brand } from './drawings/brand.mjs';
import { covers } from './drawings/covers.mjs';
import { lettering } from './drawings/lettering.mjs';
import { onboarding } from './drawings/onboarding.mjs';
import { spots } from './drawings/spots.mjs';
import { symbols } from './drawings/symbols.mjs';
import { palettePng } from './palettePng.mjs';

const ROOT = new URL('../../', import.meta.url);
const FONT = new URL('node_modules/@expo-google-fonts/nunito-sans/700Bold/NunitoSans_700Bold.ttf', ROOT);

const drawings = { ...brand, ...backdrops, ...spots, ...onboarding, ...symbols, ...lettering, ...covers };
const fontFace = `@font-face { font-family: Lettering; src: url(data:font/ttf;base64,${readFileSync(FONT, 'base64')}) }`;

/** Runs in the browser. Gives Base64: of the finished file for a JPEG, else of the RGBA bytes. */
async function paint({ svg, width, height, isJpeg }) {
  const image = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(svg)}` });
  await image.decode();
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  const blob = isJpeg
    ? await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 })
    : new Blob([context.getImageData(0, 0, width, height).data]);
  const reader = new FileReader();
  reader.readAsDataURL(blob);
  await new Promise((resolve) => (reader.onload = resolve));
  return reader.result.split(',')[1];
}

const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const page = await browser.newPage();
  for (const [file, { size, density = 3, shapes }] of Object.entries(drawings)) {
    if (!file.includes(process.argv[2] ?? '')) continue;
    const [width, height] = size.map((side) => Math.round(side * density));
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${size.join(' ')}">
      <style>${fontFace}</style>${shapes.join('')}</svg>`;
    const isJpeg = file.endsWith('.jpg');
    const painted = Buffer.from(await page.evaluate(paint, { svg, width, height, isJpeg }), 'base64');
    writeFileSync(new URL(`assets/${file}`, ROOT), isJpeg ? painted : palettePng(painted, width, height));
  }
} finally {
  await browser.close();
}
