/** How many of each kind listen, wait to run or move. */
export type Leftovers = Record<string, number>;
export type Watched = Window & { left: Map<unknown, string>; leftovers: () => Leftovers };

/** Runs in the page before its scripts. Elements take their own listeners with them and aren't counted. */
export function watchLeftovers() {
  const left = new Map<unknown, string>();

  function watchTimers(set: 'setTimeout' | 'setInterval', clear: 'clearTimeout' | 'clearInterval') {
    const [begin, end] = [window[set], window[clear]] as [typeof setTimeout, typeof clearTimeout];
    function watchedBegin(work: (...values: unknown[]) => void, delay?: number, ...values: unknown[]) {
      const id = begin(() => {
        if (set === 'setTimeout') left.delete(id);
        work(...values);
      }, delay);
      left.set(id, set);
      return id;
    }
    function watchedEnd(id?: number) {
      left.delete(id);
      end(id);
    }
    Object.assign(window, { [set]: watchedBegin, [clear]: watchedEnd });
  }
  watchTimers('setTimeout', 'clearTimeout');
  watchTimers('setInterval', 'clearInterval');

  type Listening = [type: string, listener: object | null, options?: boolean | AddEventListenerOptions];
  const { addEventListener, removeEventListener } = EventTarget.prototype;
  const ids = new WeakMap<object, number>();
  let lastId = 0;
  function idOf(thing: object) {
    if (!ids.has(thing)) ids.set(thing, ++lastId);
    return ids.get(thing)!;
  }
  const keyOf = (target: object, [type, listener, options]: Listening) =>
    [idOf(target), type, idOf(listener!), options === true || !!Object(options).capture].join();
  const livesAsLongAsThePage = (target: EventTarget) =>
    [window, document, visualViewport, screen.orientation].some((one) => one === target) ||
    target instanceof MediaQueryList;

  EventTarget.prototype.addEventListener = function (this: EventTarget | undefined, ...listening: Listening) {
    const target = this ?? window;
    Reflect.apply(addEventListener, target, listening);
    const [type, listener, options] = listening;
    const { signal, once } = Object(options) as AddEventListenerOptions;
    if (!listener || signal?.aborted || !livesAsLongAsThePage(target)) return;
    const key = keyOf(target, listening);
    const forget = () => left.delete(key);
    left.set(key, `listener of "${type}"`);
    if (signal) Reflect.apply(addEventListener, signal, ['abort', forget]);
    if (once) Reflect.apply(addEventListener, target, [type, forget, options]);
  };
  EventTarget.prototype.removeEventListener = function (
    this: EventTarget | undefined,
    ...listening: Listening
  ) {
    const target = this ?? window;
    Reflect.apply(removeEventListener, target, listening);
    if (listening[1]) left.delete(keyOf(target, listening));
  };

  function leftovers() {
    const endless = document
      .getAnimations()
      .filter(
        ({ effect, playState }) => playState === 'running' && effect?.getTiming().iterations === Infinity,
      );
    const counts: Leftovers = { 'endless animation': endless.length };
    for (const kind of left.values()) counts[kind] = (counts[kind] ?? 0) + 1;
    return counts;
  }
  Object.assign(window, { left, leftovers });
}

/** Runs in the page once the app has started. */
export function watchBus() {
  const { left } = window as unknown as Watched;
  const { EventBus } = window.tovrin.core;
  const bind = EventBus.bind.bind(EventBus);
  EventBus.bind = (name, ...listening) => {
    const unbind = bind(name, ...listening);
    left.set(unbind, `listener of the bus's "${name}"`);
    return () => {
      left.delete(unbind);
      unbind();
    };
  };
}
