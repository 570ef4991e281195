import { test as base, expect } from '@playwright/test';

import type { Sandbox } from '../sandbox/makeSandbox';
import { startSandbox, type RunningSandbox } from '../sandbox/startSandbox';
import { AppDriver } from './driver/AppDriver';
import { towardsSandbox } from './driver/browserOptions';

export { expect };

interface TestFixtures {
  /** This test's server, as new: its log, its orders, its records. */
  sandbox: Sandbox;
  app: AppDriver;
  /** The page's uncaught errors. Any that is left here at the end fails the test. */
  pageErrors: Error[];
}

export const test = base.extend<TestFixtures, { workerSandbox: RunningSandbox }>({
  workerSandbox: [
    // eslint-disable-next-line no-empty-pattern -- Playwright reads from the pattern what a fixture needs
    async ({}, provide) => {
      const sandbox = await startSandbox();
      await provide(sandbox);
      await sandbox.stop();
    },
    { scope: 'worker' },
  ],

  launchOptions: async ({ launchOptions, workerSandbox }, provide) => {
    await provide({ ...launchOptions, args: [towardsSandbox(workerSandbox.port)] });
  },

  sandbox: [
    async ({ workerSandbox }, provide) => {
      workerSandbox.orders.reset();
      await provide(workerSandbox);
    },
    { auto: true },
  ],

  app: ({ page, sandbox }, provide) => provide(new AppDriver(page, sandbox)),

  pageErrors: [
    async ({ page }, provide) => {
      const errors: Error[] = [];
      page.on('pageerror', (error) => errors.push(error));
      await provide(errors);
      expect(
        errors.map((error) => error.stack || error.message),
        'uncaught errors in the page',
      ).toEqual([]);
    },
    { auto: true },
  ],
});
