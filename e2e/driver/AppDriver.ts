import type { Page } from '@playwright/test';

import type { BuildSettingKey } from '@/core/state/buildSettings';
import type { Handles } from '@/workbench/makeHandles';

import { sandboxAddress } from '../../sandbox/edition';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { findUser } from '../../sandbox/records/users';
import { storeWith, type StoredValues } from '../stops/storedValues';

declare global {
  interface Window {
    /** There once the app has started. */
    tovrin: Handles;
  }
}

export type Settings = Partial<Record<BuildSettingKey, string>>;

/** Works the app in a page by its handles, for all that a test, a picture or a measurement only passes through. */
export class AppDriver {
  /** What `LocalStorage` holds at the first start, beside the usual marks. */
  stored: StoredValues = {};

  constructor(
    readonly page: Page,
    private readonly sandbox: Sandbox,
    /** Where the app is served: by the sandbox from the last build, unless a development server is named. */
    private readonly address = sandboxAddress.origin,
  ) {}

  /** Loads the app without its splash, and waits until its first screen shows. */
  async start(settings: Settings = {}, path = '/') {
    await this.load(settings, path);
    await this.started();
  }

  /** Loads the app and waits for nothing. The settings hold for later reloads too. */
  async load(settings: Settings = {}, path = '/') {
    const tovrinSettings = { SPLASHSCREEN: 'false', ...settings };
    await this.page.addInitScript(`window.tovrinSettings = ${JSON.stringify(tovrinSettings)}`);
    await this.page.addInitScript((values) => {
      if (window !== top || !location.host || sessionStorage.hasStarted) return;
      sessionStorage.hasStarted = true;
      Object.assign(localStorage, values);
    }, storeWith(this.stored));
    await this.page.goto(this.address + path, { waitUntil: 'commit' });
  }

  /** Starts the app again, with what it has stored. */
  async restart() {
    // Nobody closes an app so fast that its last writes are lost. The database answers in the order of the calls.
    await this.page.evaluate(() => window.tovrin?.core.OfflineStore.retrieveDataForQuizUser('', 0));
    await this.page.reload({ waitUntil: 'commit' });
    await this.started();
  }

  /** Signs in past the form, and waits for home. */
  async signIn(userName?: string) {
    await this.authenticate(userName);
    await this.page.getByTestId('home-tab').waitFor();
  }

  /** Signs in past the form, wherever that leads. */
  async authenticate(userName = 'asha') {
    const user = findUser(this.sandbox.records.users, userName);
    if (!user) throw new Error(`The sandbox has no user "${userName}".`);
    await this.page.evaluate(([name, password]) => window.tovrin.signIn(name, password), [
      user.userName,
      user.password,
    ] as const);
  }

  async open(route: Parameters<Handles['open']>[0], params?: Record<string, unknown>) {
    await this.page.evaluate(([name, values]) => window.tovrin.open(name, values), [route, params] as const);
  }

  /** False where the edition doesn't offer it. The users choose it too, or their sign-in would turn it back. */
  async speak(language: string) {
    const isOffered = await this.page.evaluate((code) => window.tovrin.offersLanguage(code), language);
    if (!isOffered) return false;
    for (const user of this.sandbox.records.users) user.userPreferredLanguage &&= language;
    if (language === 'ar') await this.restartInArabic();
    else await this.page.evaluate((code) => window.tovrin.setLanguage(code), language);
    return true;
  }

  async turnRightToLeft() {
    if (!(await this.speak('ar'))) throw new Error('This edition offers no Arabic.');
  }

  private async restartInArabic() {
    await Promise.all([
      this.page.waitForEvent('domcontentloaded'),
      this.page.evaluate(() => void window.tovrin.setLanguage('ar')),
    ]);
    await this.started();
  }

  private async started() {
    await this.page.waitForFunction(() => 'tovrin' in window);
  }
}
