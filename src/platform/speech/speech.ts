import { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import type { ExpoSpeechRecognitionModuleType } from 'expo-speech-recognition/build/ExpoSpeechRecognitionModule.types';
import { Platform } from 'react-native';

import { SpeechErrorCodes, type SpeechListener, type SpeechRecognizer } from './SpeechRecognizer';

// For the browser, the library declares its class where it hands out the instance.
const recognizer = ExpoSpeechRecognitionModule as unknown as ExpoSpeechRecognitionModuleType;

const CODES: Record<string, string> = {
  'no-speech': SpeechErrorCodes.NOTHING_RECOGNIZED,
  client: SpeechErrorCodes.CLIENT,
};

/** Unset by whatever ends listening: iOS's question for permission may be answered after that. */
let wantedStart: object | undefined;

export const speech: SpeechRecognizer = {
  isAvailable: async () => recognizer.isRecognitionAvailable(),
  listen,

  async start(lang) {
    const thisStart = (wantedStart = {});
    // A refusal comes back from the start, as an error.
    if (Platform.OS === 'ios') await recognizer.requestPermissionsAsync();
    if (wantedStart !== thisStart) return;
    if (Platform.OS === 'ios') bringSoundBackAtEnd();
    recognizer.start({ lang, interimResults: true });
  },
  async stop() {
    if (wantedStart) recognizer.stop();
    wantedStart = undefined;
  },
  async cancel() {
    wantedStart = undefined;
    recognizer.abort();
  },
};

let isSoundHeld = false;

/** The library leaves an iPhone's sound as it listens: every later one would be faint. */
function bringSoundBackAtEnd() {
  if (isSoundHeld) return;
  isSoundHeld = true;
  const before = recognizer.getAudioSessionCategoryAndOptionsIOS();
  const subscription = recognizer.addListener('end', () => {
    // A second try may have begun, and would no longer hear anything.
    if (wantedStart) return;
    subscription.remove();
    isSoundHeld = false;
    try {
      recognizer.setCategoryIOS(before);
    } catch {
      // A call has the sound now.
    }
  });
}

function listen(listener: SpeechListener) {
  // In the browser, a recogniser that is running goes on calling listeners that were removed.
  let current: SpeechListener | undefined = listener;
  let owesAnswer = false;

  const subscriptions = [
    recognizer.addListener('start', () => (owesAnswer = true)),
    recognizer.addListener('speechstart', () => current?.onRecognized({ isError: false })),
    recognizer.addListener('nomatch', () => current?.onRecognized({ isError: true })),
    recognizer.addListener('result', ({ isFinal, results }) => {
      const candidates = results.map(({ transcript }) => transcript);
      if (!isFinal) return current?.onPartialResults(candidates);
      owesAnswer = false;
      current?.onResults(candidates);
    }),
    recognizer.addListener('error', ({ error }) => {
      // The echo of an earlier cancel.
      if (error === 'aborted' && !owesAnswer) return;
      owesAnswer = false;
      current?.onError({ code: CODES[error] ?? error });
    }),
    // Silence may end without a result and without an error.
    recognizer.addListener('end', () => {
      if (owesAnswer) current?.onResults([]);
      owesAnswer = false;
    }),
  ];

  return () => {
    current = undefined;
    subscriptions.forEach((subscription) => subscription.remove());
    speech.cancel().catch(() => {});
  };
}
