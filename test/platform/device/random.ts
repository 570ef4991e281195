import { randomFillSync } from 'node:crypto';

export const randomBytes = (count: number): Uint8Array => randomFillSync(new Uint8Array(count));
