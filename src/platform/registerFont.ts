import { loadAsync } from 'expo-font';

/** Makes a bundled font file usable under a family name, on phones and in the browser. Loads it only once. */
export const registerFont = (family: string, file: number): Promise<void> => loadAsync(family, file);
