import type { JsonObject } from '@/core/base/json';

import {
  ApplicationSettingValueType as Kind,
  isApplicationConfigurationApplicable as lookUp,
} from './lookup';

/** A function stands for a default that can change while the app runs, such as a text of the language. */
type Default<T> = T | (() => T);

/**
 * The words in which the accessor tables are written. Only a `flag` is checked: the other types say what the
 * server is meant to send, and whatever it did send is handed through, a null included.
 */
export function readersOf(source: () => unknown) {
  const read =
    <T>(typeOfValue: Kind, key: string, fallback: Default<T>, searchValue?: string) =>
    () => {
      const defaultValue = fallback instanceof Function ? fallback() : fallback;
      return lookUp({ configuration: source(), key, defaultValue, typeOfValue, searchValue }) as T;
    };

  return {
    /** On only for the boolean true. */
    flag: (key: string, fallback = false) => read(Kind.bool, key, fallback),
    /** Handed through for its readers to test for truth, so that even the text "false" counts as on. */
    looseFlag: (key: string) => read(Kind.object, key, false),
    contains: (key: string, searchValue: string) => read(Kind.bool, key, false, searchValue),
    text: <T extends string = string>(key: string, fallback: Default<NoInfer<T> | ''> = '') =>
      read(Kind.string, key, fallback) as () => NoInfer<T>,
    number: (key: string, fallback: number) => read(Kind.number, key, fallback),
    list: <T = JsonObject>(key: string, fallback: NoInfer<T>[] = []) =>
      read<readonly NoInfer<T>[]>(Kind.array, key, fallback),
    object: <T extends object>(key: string, fallback: Default<T>) =>
      read<Readonly<T>>(Kind.object, key, fallback),
  };
}

/** Marks an accessor that is called, `isTeamsAvailable()`, where the others are read. */
export const called =
  <T>(read: () => T) =>
  () =>
    read;
