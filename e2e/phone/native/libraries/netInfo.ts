import type { NativeLibrary } from '../NativeLibrary';
import { connectionOf } from '../connection';

export const netInfo: NativeLibrary = (phone) => ({
  modules: { RNCNetInfo: { getCurrentState: async () => connectionOf(phone) } },
});
