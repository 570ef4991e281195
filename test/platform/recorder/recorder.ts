import type { Recording } from '@/platform/recorder/VoiceRecorder';

import { disk } from '../files/files';

export const microphone = { isListening: false };

/** Allowed and working until a test says otherwise. A recording's file holds "sound". */
export const recorder = {
  requestPermission: jest.fn(async () => true),
  start: jest.fn(async (path: string): Promise<Recording> => {
    microphone.isListening = true;
    const startedAt = Date.now();
    return {
      getSeconds: () => (Date.now() - startedAt) / 1000,
      async stop() {
        microphone.isListening = false;
        disk.set(path, 'sound');
      },
      discard: async () => void (microphone.isListening = false),
    };
  }),
};
