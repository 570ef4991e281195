import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { setTimeout as sleep } from 'node:timers/promises';
import { WebSocket } from 'ws';

import { PHONE, towardsSandbox } from '../e2e/driver/browserOptions';
import { findBrowser } from '../scripts/browser.mjs';

interface Visit {
  url: string;
  slowdown: number;
  /** Runs in the page before its own scripts. */
  script: string;
  /** An expression that is asked until it has a value. */
  result: string;
}

const PATIENCE_MS = 30_000;

/**
 * Chromium without a debugger listening. With one, as under Playwright, the first `Error` that a page creates
 * has the whole bundle read again for its stack: 90 ms of a start that take 2 for everybody else.
 */
export async function launchPlainBrowser(sandboxPort: number) {
  const profile = mkdtempSync(join(tmpdir(), 'bench-'));
  const flags =
    '--headless --no-sandbox --no-first-run --disable-background-networking --remote-debugging-port=0';
  const browser = spawn(findBrowser()!, [
    ...flags.split(' '),
    `--user-data-dir=${profile}`,
    towardsSandbox(sandboxPort),
  ]);
  const socket = new WebSocket(await addressIn(browser.stderr));
  browser.stderr.resume();
  await once(socket, 'open');

  let lastId = 0;
  async function send<Answer>(method: string, params: object = {}, sessionId?: string): Promise<Answer> {
    const id = ++lastId;
    socket.send(JSON.stringify({ id, method, params, sessionId }));
    return new Promise((resolve, reject) =>
      socket.on('message', function hear(text) {
        const message = JSON.parse(String(text));
        if (message.id !== id) return;
        socket.off('message', hear);
        if (message.error) reject(new Error(`${method}: ${message.error.message}`));
        else resolve(message.result);
      }),
    );
  }

  /** Opens the address with nothing stored or cached. */
  async function visit<Result>({ url, slowdown, script, result }: Visit) {
    const context = await send<object>('Target.createBrowserContext');
    const target = await send<object>('Target.createTarget', { ...context, url: 'about:blank' });
    const { sessionId } = await send<{ sessionId: string }>('Target.attachToTarget', {
      ...target,
      flatten: true,
    });
    const toPage = <Answer>(method: string, params?: object) => send<Answer>(method, params, sessionId);

    await toPage('Emulation.setDeviceMetricsOverride', { ...PHONE, deviceScaleFactor: 1, mobile: false });
    await toPage('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await toPage('Page.enable');
    await toPage('Page.addScriptToEvaluateOnNewDocument', { source: script });
    await toPage('Page.navigate', { url });

    for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await sleep(250)) {
      const answer = await toPage<{ result: { value?: Result } }>('Runtime.evaluate', {
        expression: result,
        returnByValue: true,
      });
      if (!answer.result.value) continue;
      await send('Target.disposeBrowserContext', context);
      return answer.result.value;
    }
    throw new Error(`${url} never got as far as it should.`);
  }

  async function close() {
    await Promise.all([once(browser, 'close'), send('Browser.close')]);
    rmSync(profile, { recursive: true, force: true, maxRetries: 3 });
  }

  return { visit, close };
}

async function addressIn(output: NodeJS.ReadableStream) {
  for await (const line of createInterface(output)) {
    const address = /ws:\/\/\S+/.exec(line)?.[0];
    if (address) return address;
  }
  throw new Error('Chromium did not start.');
}
