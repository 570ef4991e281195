import type { KeyValueStore } from '../../../src/platform/storage/keyValueStore';

const device = globalThis as { storedTexts?: Map<string, string> };

/** What lies on the device. It outlives `jest.resetModules()`, as it outlives a restart. */
export const storedTexts = (device.storedTexts ??= new Map<string, string>());

export const keyValueStore: KeyValueStore = {
  get: async (key) => storedTexts.get(key) ?? null,
  set: async (key, text) => void storedTexts.set(key, text),
  remove: async (keys) => keys.forEach((key) => storedTexts.delete(key)),
};
