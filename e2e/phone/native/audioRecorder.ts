import { randomUUID } from 'node:crypto';

import type { Phone } from '../device/Phone';
import { Emitter } from './Emitter';
import { GRANTED } from './NativeLibrary';

/** The recording half of the audio module. The microphone is allowed, and hears a kilobyte. */
export const audioRecorder = ({ files }: Phone) => ({
  requestRecordingPermissionsAsync: async () => GRANTED,
  AudioRecorder: class extends Emitter {
    uri?: string;
    currentTime = 0;

    constructor(private readonly options: { extension: string }) {
      super();
    }
    async prepareToRecordAsync() {
      this.uri = `file:///cache/recording-${randomUUID()}${this.options.extension}`;
    }
    record() {
      files.set(this.uri!, Buffer.alloc(1024));
    }
    async stop() {}
  },
});
