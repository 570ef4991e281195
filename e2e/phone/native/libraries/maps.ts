import type { NativeLibrary } from '../NativeLibrary';

/** Its views only show something. */
export const maps: NativeLibrary = () => ({ modules: { RNMapsAirModule: {} } });
