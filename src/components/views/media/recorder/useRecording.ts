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

  function take() {
    const taken = running;
    running = undefined;
    return taken;
  }

  return {
    async start(path: string) {
      running = recorder.start(path);
      await running;
    },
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
