import type { BusEventNames, BusEvents } from '@/core/tables/busEvents';

export type BusListener<Name extends BusEventNames> = (...args: BusEvents[Name]) => void;

interface Entry {
  listener: (...args: never) => void;
  scope: unknown;
  fireOnce: boolean;
}

const entries = new Map<BusEventNames, Entry[]>();

const entriesOf = (name: BusEventNames) => entries.get(name) ?? [];

function remove(name: BusEventNames, matches: (entry: Entry) => boolean) {
  entries.set(
    name,
    entriesOf(name).filter((entry) => !matches(entry)),
  );
}

/** Carries named events between parts of the app that don't know each other. Screens use `useBusEvent`. */
export const EventBus = {
  /** Returns the function that unbinds again. */
  bind<Name extends BusEventNames>(
    name: Name,
    listener: BusListener<Name>,
    scope?: unknown,
    { fireOnce = false } = {},
  ) {
    const entry = { listener, scope, fireOnce };
    entries.set(name, [...entriesOf(name), entry]);
    return () => remove(name, (other) => other === entry);
  },

  /** Without a listener, every listener of the name goes. */
  unbind<Name extends BusEventNames>(name: Name, listener?: BusListener<Name>, scope?: unknown) {
    remove(name, (entry) => !listener || (entry.listener === listener && (!scope || entry.scope === scope)));
  },

  isHeard: (name: BusEventNames) => entriesOf(name).length > 0,

  fire<Name extends BusEventNames>(name: Name, ...args: BusEvents[Name]) {
    for (const entry of entriesOf(name)) {
      if (!entriesOf(name).includes(entry)) continue; // An earlier listener has unbound it.
      if (entry.fireOnce) remove(name, (other) => other === entry);
      Reflect.apply(entry.listener, entry.scope, args);
    }
  },
};
