import type { BrowserType, LaunchOptions } from '@playwright/test';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

/** A film for Chromium's pretended camera (`--use-file-for-fake-video-capture`) that shows nothing but a QR code. */
export async function filmOfCode(
  text: string,
  folder: string,
  chromium: BrowserType,
  options: LaunchOptions,
) {
  const writer = await readFile('node_modules/zxing-wasm/dist/writer/zxing_writer.wasm');
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(writer).buffer } });
  const { svg } = await writeBarcode(text, { format: 'QRCode', scale: 10 });

  const browser = await chromium.launch(options);
  const page = await browser.newPage({ viewport: { width: 640, height: 480 } });
  await page.setContent(`<body style="display:grid;place-items:center;height:100%;margin:0">${svg}`);
  // One picture after the other is all that such a film is.
  const file = join(folder, 'code.mjpeg');
  await mkdir(folder, { recursive: true });
  await writeFile(file, await page.screenshot({ type: 'jpeg' }));
  await browser.close();
  return file;
}
