const ORIGIN = Symbol('origin');

/** Defaults that thousands of records share. Frozen: a field is replaced, never changed in place. */
export const NO_ITEMS = Object.freeze([]) as never[];
export const NO_MEMBERS = Object.freeze({});

/**
 * A record that is cheap to build, because lists build thousands: plain members are copied at once,
 * and whatever must be parsed is a getter that works it out from `json` when first read.
 *
 * A spread (`{ ...record }`) leaves getters behind, and the compiler knows it. It does carry the way
 * back to its record, so a record built from a spread is whole again. `toJSON()` is the plain copy
 * with everything in it.
 */
export abstract class LazyRecord<Json extends object> {
  protected readonly json: Json;
  private kept?: Record<string, unknown>;
  readonly [ORIGIN]: LazyRecord<object> = this;

  /** Without JSON, every field takes its default. */
  constructor(sent?: Json | null) {
    const json: object & { [ORIGIN]?: LazyRecord<object> } = sent ?? {};
    const origin = json[ORIGIN];
    const changes = origin && origin !== json ? plainFieldsOf(json) : undefined;
    this.json = (origin ? { ...origin.handOver(), ...changes } : json) as Json;
  }

  /** A subclass adds the values of its getters. */
  toJSON(): Json {
    return plainFieldsOf<object>(this) as Json;
  }

  /** What a record that is built from this one gets. */
  protected handOver(): Json {
    return this.toJSON();
  }

  protected readOnce<Value>(name: string, workOut: () => Value): Value {
    this.kept ??= {};
    if (!(name in this.kept)) this.kept[name] = workOut();
    return this.kept[name] as Value;
  }

  protected keep(name: string, value: unknown) {
    (this.kept ??= {})[name] = value;
  }
}

const plainFieldsOf = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => name !== 'json' && name !== 'kept')) as Fields;
