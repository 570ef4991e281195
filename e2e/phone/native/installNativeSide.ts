import { randomUUID } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import type { Phone } from '../device/Phone';
import { Emitter } from './Emitter';
import { lenient, type NativeLibrary } from './NativeLibrary';

/** What is left to the old code once it has asked for a restart. */
const RELOAD_MS = 200;

const FOLDER = 'e2e/phone/native/libraries';

const libraries = readdirSync(FOLDER).flatMap((file) =>
  Object.values<NativeLibrary>(require(join(process.cwd(), FOLDER, file))),
);

/** Puts in place all that the bundle finds on a phone before its first line runs. */
export function installNativeSide(phone: Phone) {
  const sides = libraries.map((library) => library(phone));
  const all = (part: keyof (typeof sides)[number]) => Object.assign({}, ...sides.map((side) => side[part]));

  const registry = (answers: Record<string, object | null>, complete: (module: object) => object) =>
    new Proxy({} as Record<string, object | null>, {
      get(made, name) {
        if (typeof name === 'symbol' || name === '__esModule') return undefined;
        const module = answers[name];
        if (module === undefined)
          phone.fault(`nobody answers the native module "${name}": add it in ${FOLDER}`);
        return (made[name] ??= module ? complete(module) : null);
      },
    });

  Object.assign(phone.screen.behaviours, all('views'));
  Object.assign(phone.engine, all('globals'), {
    nativeModuleProxy: registry(all('modules'), (module) => lenient({ getConstants: () => ({}), ...module })),
    expo: {
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      uuidv4: randomUUID,
      reloadAppAsync: async () => void phone.clock.after(RELOAD_MS, () => phone.reload()),
      // The props that a simulated view has to hear of when they change.
      getViewConfig: () => ({ validAttributes: { facing: true }, directEventTypes: {} }),
      modules: registry(all('expoModules'), (module) =>
        lenient(
          Object.assign(module instanceof Emitter ? module : new Emitter(), { ViewPrototypes: {} }, module),
          async () => {},
        ),
      ),
    },
  });
}
