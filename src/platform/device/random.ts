import { getRandomValues } from 'expo-crypto';

/** Bytes from the system's secure generator. */
export const randomBytes = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));
