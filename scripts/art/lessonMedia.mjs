// node scripts/art/lessonMedia.mjs: makes the sandbox's silent lesson videos with Chromium's encoder, and its MP3.
import { mkdirSync, writeFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

import { findBrowser } from '../browser.mjs';
import { chime } from './chime.mjs';
import { films } from './drawings/lessons.mjs';
import { mp4Of } from './mp4Of.mjs';
import { svgOf } from './svgOf.mjs';

/**
 * The closing slash matters: without it, relative names would replace `assets` instead of landing
 * inside it.
 */
const ASSETS = new URL('../../sandbox/assets/', import.meta.url);
/**
 * Frames per second, for the encoder as well as for the file's time scale.
 */
const RATE = 10;

/** Runs in the browser. A clock in the corner shows whether a seek arrived where it should. */
async function encode({ scenes, width, height, rate }) {
  // The function is sent to the page as source text, so it can't see this module's constants or
  // imports. Whatever it needs comes in through the argument.
  const { VideoEncoder, VideoFrame } = globalThis;
  // Four seconds per scene: 40 frames at a rate of 10.
  const perScene = 4 * rate;
  const frames = [];
  let description;
  const encoder = new VideoEncoder({
    output(chunk, { decoderConfig }) {
      const bytes = new Uint8Array(chunk.byteLength);
      chunk.copyTo(bytes);
      // Plain arrays of numbers, because the result is serialised on its way back to Node.
      frames.push({ bytes: [...bytes], isKey: chunk.type === 'key' });
      // The decoder's set-up data comes with the first chunk. mp4Of needs it for its 'avcC' box.
      if (decoderConfig) description ??= [...new Uint8Array(decoderConfig.description)];
    },
    error: console.error,
  });
  // H.264 Baseline has no frames that refer to later ones, so chunks come out in the order shown.
  // mp4Of counts on that, as it stores no separate display times.
  encoder.configure({ codec: 'avc1.42001e', width, height, framerate: rate, bitrate: 120_000 });

  const canvas = new OffscreenCanvas(width, height);
  const context = Object.assign(canvas.getContext('2d'), {
    font: 'bold 18px sans-serif',
    fillStyle: 'white',
  });
  for (const [number, svg] of scenes.entries()) {
    const image = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(svg)}` });
    await image.decode();
    // The index runs on through the whole film: the second scene has frames 40 to 79, so clock and
    // time stamps don't start again.
    for (let index = number * perScene; index < (number + 1) * perScene; index++) {
      context.drawImage(image, 0, 0);
      context.fillText(`0:${String(Math.floor(index / rate)).padStart(2, '0')}`, width - 64, 38);
      // Time stamps are in microseconds: frame 5 at a rate of 10 is at 500000.
      const frame = new VideoFrame(canvas, { timestamp: (1e6 * index) / rate });
      // Each scene opens with a key frame, so a seek can start decoding there.
      encoder.encode(frame, { keyFrame: index % perScene === 0 });
      // Frees the picture's memory at once; the encoder holds its own reference.
      frame.close();
    }
  }
  // The last chunks arrive only during the flush. Returning earlier would lose them.
  await encoder.flush();
  return { description, frames };
}

const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const page = await browser.newPage();
  // Only a page of a trusted origin gets the encoder.
  await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  // The route has to be set before this: it answers in place of a server, so nothing need listen
  // on localhost.
  await page.goto('http://localhost/');
  for (const [name, drawings] of Object.entries(films)) {
    // The first drawing's size, in pixels, holds for all scenes of the film.
    const [width, height] = drawings[0].size;
    const film = { width, height, rate: RATE };
    const scenes = drawings.map((drawing) => svgOf(drawing, width, height));
    const encoded = await page.evaluate(encode, { ...film, scenes });
    writeFileSync(new URL(`video/${name}.mp4`, ASSETS), mp4Of({ ...film, ...encoded }));
  }
} finally {
  await browser.close();
}

mkdirSync(new URL('audio/', ASSETS), { recursive: true });
writeFileSync(new URL('audio/chime.mp3', ASSETS), chime());
