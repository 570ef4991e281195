import { loadAsync } from 'expo-font';

/** Makes a bundled font file usable under a family name. Loads it only once. */
export const registerFont = (family: string, file: number): Promise<void> => loadAsync(family, file);
