export type Getters<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends () => infer T ? T : never;
};

/** Turns a table of functions into read-only properties that call them at every read. */
export function asGetters<Table extends Record<string, () => unknown>>(table: Table) {
  const descriptors = Object.entries(table).map(([name, get]) => [name, { get, configurable: true }]);
  return Object.defineProperties({}, Object.fromEntries(descriptors)) as Getters<Table>;
}
