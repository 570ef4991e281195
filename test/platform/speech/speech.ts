import type { SpeechListener, SpeechRecognizer } from '@/platform/speech/SpeechRecognizer';

/** A test speaks through `listener`, which is there until the app releases the microphone. */
export const recogniser = {
  listener: undefined as SpeechListener | undefined,
  /** The language of each start. */
  starts: [] as string[],
};

export const speech: SpeechRecognizer = {
  isAvailable: async () => true,
  listen(listener) {
    recogniser.listener = listener;
    recogniser.starts = [];
    return () => (recogniser.listener = undefined);
  },
  start: async (language) => void recogniser.starts.push(language),
  stop: async () => {},
  cancel: async () => {},
};
