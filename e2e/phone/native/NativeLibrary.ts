import type { Phone } from '../device/Phone';
import type { ViewBehaviour } from '../device/Screen';

/**
 * The native side of one library, made anew at every start of the app. A function that a module doesn't
 * spell out does nothing. A module that is `null` isn't in the app, and the library does without it.
 */
export type NativeLibrary = (phone: Phone) => {
  /** As `TurboModuleRegistry` and `NativeModules` give them. */
  modules?: Record<string, object | null>;
  /** As `requireNativeModule` gives them. */
  expoModules?: Record<string, object | null>;
  /** By the view's native name. Views that only show something need no entry. */
  views?: Record<string, ViewBehaviour>;
  globals?: object;
};

export const constants = (values: object) => ({ getConstants: () => values });

export const GRANTED = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };

/** What isn't spelled out is `other`: a function that does nothing. */
export const lenient = <Known extends object>(known: Known, other: unknown = () => {}): Known =>
  new Proxy(known, {
    get: (target, key) =>
      key in target || typeof key === 'symbol' || key === 'then' || key === '__esModule'
        ? Reflect.get(target, key)
        : other,
  });
