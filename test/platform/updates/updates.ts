import type { Update } from '@/platform/updates/UpdateService';

/** The app runs as installed, and no update is waiting, until a test says otherwise. */
export const getRunningUpdateLabel = jest.fn(async (): Promise<string | undefined> => undefined);
export const checkForUpdate = jest.fn(async (): Promise<Update | undefined> => undefined);
export const downloadUpdate = jest.fn(async (_onProgress: (share: number) => void) => {});
export const restartIntoUpdate = jest.fn(async () => {});
