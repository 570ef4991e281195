import type { NativeLibrary } from '../NativeLibrary';

const done = async () => {};

export const expoBrightness: NativeLibrary = () => ({
  expoModules: { ExpoBrightness: { setBrightnessAsync: done, restoreSystemBrightnessAsync: done } },
});
