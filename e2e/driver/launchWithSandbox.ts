import { chromium } from '@playwright/test';

import { startSandbox } from '../../sandbox/startSandbox';
import { findBrowser } from '../../scripts/browser.mjs';
import { PRETENDED_DEVICES, towardsSandbox } from './browserOptions';

/** A browser with a sandbox of its own, for the commands that run without the test runner. */
export async function launchWithSandbox(options?: { webRoot: string }) {
  const executablePath = findBrowser();
  if (!executablePath) throw new Error('No Chromium found: "node scripts/browser.mjs" installs one.');
  const sandbox = await startSandbox(options);
  const browser = await chromium.launch({
    executablePath,
    args: [towardsSandbox(sandbox.port), ...PRETENDED_DEVICES],
  });
  return { browser, sandbox, close: () => browser.close().then(sandbox.stop) };
}
