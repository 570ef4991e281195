import vm from 'node:vm';

import { FRAME_MS, type Clock } from './Clock';

/** The global object of the app's code. Its `Error` and `Uint8Array` aren't Node's. */
export type Engine = typeof globalThis;

/** What Node's engine has and the phones' lacks, so that a call fails here too. */
const LACKING = {
  globalThis: 'Atomics FinalizationRegistry Iterator SharedArrayBuffer WebAssembly',
  Array: 'fromAsync',
  'Array.prototype': 'toSorted',
  Object: 'groupBy',
  Map: 'groupBy',
  Promise: 'try withResolvers',
  Intl: 'DisplayNames DurationFormat ListFormat Locale PluralRules RelativeTimeFormat Segmenter supportedValuesOf',
};

const removeLacking = new vm.Script(
  Object.entries(LACKING)
    .flatMap(([owner, names]) => names.split(' ').map((name) => `delete ${owner}.${name};`))
    .join(''),
);

/** Node reads "10 Mar 2026" and "2026-03-10 10:00 UTC". The phones read the ISO form, and what `Date` itself writes. */
const ISO_DATE = /^([+-]\d\d)?\d{4}(-\d\d(-\d\d)?)?([T ]\d\d?:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$/;
const WRITTEN_DATE =
  /^[A-Z][a-z]{2}( [A-Z][a-z]{2} \d\d|, \d\d [A-Z][a-z]{2}) \d{4} \d\d:\d\d:\d\d GMT([+-]\d{4} \(.*\))?$/;
const isPhoneDate = (text: string) => ISO_DATE.test(text) || WRITTEN_DATE.test(text);

/** The language and nothing of Node, as poor as the phones' engine, on the virtual clock. */
export function makeEngine(clock: Clock, random: () => number): Engine {
  // Node's usual wrapper would slow every use of a global.
  const engine = vm.createContext(vm.constants.DONT_CONTEXTIFY) as Engine;
  removeLacking.runInContext(engine);

  engine.Math.random = random;
  type Run = (...args: unknown[]) => void;
  return Object.assign(engine, {
    atob,
    btoa,
    TextEncoder: class {
      encode = (text?: string) => engine.Uint8Array.from(new TextEncoder().encode(text));
    },
    Date: phoneDate(engine.Date, clock),
    setTimeout: (run: Run, ms = 0, ...args: unknown[]) => clock.after(ms || 0, () => run(...args)),
    setInterval: (run: Run, ms = 0) => clock.after(ms, run, ms),
    requestAnimationFrame: (run: Run) => clock.after(FRAME_MS, () => run(clock.now)),
    clearTimeout: clock.cancel,
    clearInterval: clock.cancel,
    cancelAnimationFrame: clock.cancel,
  });
}

function phoneDate(RealDate: DateConstructor, clock: Clock) {
  const now = () => clock.date;
  const readable = (value: unknown) => (typeof value === 'string' && !isPhoneDate(value) ? NaN : value);
  Object.assign(RealDate, { now, parse: (text: string) => (isPhoneDate(text) ? Date.parse(text) : NaN) });

  return new Proxy(RealDate, {
    construct(target, args, newTarget) {
      const values = args.length > 1 ? args : [args.length ? readable(args[0]) : now()];
      return Reflect.construct(target, values, newTarget);
    },
  });
}
