import { useEffect, useState } from 'react';

import { recorder } from '@/platform/recorder/recorder';
import type { Recording } from '@/platform/recorder/VoiceRecorder';

/** One recording, which can't outlive its component. It may be ended while it is still starting. */
export function useRecording() {
  const [recording] = useState(createRecording);
  useEffect(() => () => void recording.discard(), [recording]);
  return recording;
}

function createRecording() {
  let running: Promise<Recording> | undefined;
  let listening: Recording | undefined;
  let seconds = 0;

  function take() {
    const taken = running;
    running = listening = undefined;
    return taken;
  }

  return {
    async start(path: string) {
      const started = (running = recorder.start(path));
      const recording = await started;
      // It may have been ended while it was starting.
      if (running === started) listening = recording;
    },
    /** How much has been recorded, also after the end. */
    getSeconds: () => (seconds = listening?.getSeconds() ?? seconds),
    /** Rejects unless the file was written. */
    async stop() {
      const recording = await take();
      if (!recording) throw new Error('Nothing is being recorded.');
      await recording.stop();
    },
    async discard() {
      const recording = await take()?.catch(() => undefined);
      await recording?.discard();
    },
  };
}
