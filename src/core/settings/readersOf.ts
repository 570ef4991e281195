import { isObject, type JsonObject } from '@/core/base/json';

import {
  ApplicationSettingValueType as Kind,
  isApplicationConfigurationApplicable as lookUp,
} from './lookup';

/**
 * The words in which the accessor tables are written. Each gives what its type says: where the server has
 * stored a null or a value of another kind, the default stands in. What lies deeper isn't checked.
 */
export function readersOf(source: () => unknown) {
  const isOn = (key: string, options: { defaultValue?: boolean; searchValue?: string }) =>
    lookUp({ configuration: source(), key, ...options }) === true;
  const stored = (key: string) =>
    lookUp({ configuration: source(), key, defaultValue: null, typeOfValue: Kind.object });

  return {
    /** On only for the boolean true. */
    flag:
      (key: string, defaultValue = false) =>
      () =>
        isOn(key, { defaultValue }),
    /** On for whatever isn't empty, even for the text "false". */
    looseFlag: (key: string) => () => Boolean(stored(key)),
    contains: (key: string, searchValue: string) => () => isOn(key, { searchValue }),

    /** A function stands for a default that can change while the app runs, such as a text of the language. */
    text<T extends string = string>(key: string, fallback: NoInfer<T> | '' | (() => string) = '') {
      return () => {
        const value = stored(key);
        if (typeof value === 'string') return value as NoInfer<T>;
        return (typeof fallback === 'string' ? fallback : fallback()) as NoInfer<T>;
      };
    },
    /** A number may be stored as its text. */
    number: (key: string, fallback: number) => (): number => {
      const value = stored(key);
      const number = typeof value === 'string' && value.trim() ? Number(value) : value;
      return typeof number === 'number' && Number.isFinite(number) ? number : fallback;
    },
    list<T = JsonObject>(key: string, fallback: NoInfer<T>[] = []) {
      return (): readonly NoInfer<T>[] => {
        const value = stored(key);
        return Array.isArray(value) ? withoutNulls(value) : fallback;
      };
    },
    object<T extends object>(key: string, fallback: T) {
      return (): Readonly<T> => {
        const value = stored(key);
        return isObject(value) ? (value as T) : fallback;
      };
    },
  };
}

/** A sound list stays the very same one, so that screens don't take it for a new one at every read. */
export const withoutNulls = <T>(list: (T | null)[]) =>
  (list.includes(null) ? list.filter((item) => item !== null) : list) as T[];

/** Marks an accessor that is called, `isTeamsAvailable()`, where the others are read. */
export const called =
  <T>(read: () => T) =>
  () =>
    read;
