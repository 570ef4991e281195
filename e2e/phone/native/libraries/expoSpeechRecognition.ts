import { GRANTED, type NativeLibrary } from '../NativeLibrary';

/** It listens, and nobody speaks. */
export const expoSpeechRecognition: NativeLibrary = () => ({
  expoModules: {
    ExpoSpeechRecognition: {
      isRecognitionAvailable: () => true,
      requestPermissionsAsync: async () => GRANTED,
    },
  },
});
