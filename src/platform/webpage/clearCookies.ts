import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface Networking extends TurboModule {
  clearCookies(done: (hadAny: boolean) => void): void;
}

/**
 * Whoever uses the phone next is nobody's old acquaintance. On Android requests and embedded pages share their
 * cookies; on iOS those of pages can't be reached, so pages in which people sign in are private there.
 */
export const clearCookies = () => TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(() => {});
