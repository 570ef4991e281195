import { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import { Platform } from 'react-native';

import { speech } from './speech';

jest.mock('expo-speech-recognition', () => {
  const ends = new Set<() => void>();
  return {
    ExpoSpeechRecognitionModule: {
      requestPermissionsAsync: async () => {},
      getAudioSessionCategoryAndOptionsIOS: () => ({ category: 'playback' }),
      setCategoryIOS: jest.fn(),
      start: jest.fn(),
      abort: jest.fn(),
      addListener(_event: 'end', hear: () => void) {
        ends.add(hear);
        return { remove: () => ends.delete(hear) };
      },
      end: () => ends.forEach((hear) => hear()),
    },
  };
});

test('when an iPhone no longer listens, its sound is as before, but not in the middle of a second try', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const recogniser = ExpoSpeechRecognitionModule as unknown as { setCategoryIOS: jest.Mock; end(): void };
  await speech.start('en-US');
  recogniser.end();
  expect(recogniser.setCategoryIOS).not.toHaveBeenCalled();
  await speech.cancel();
  recogniser.end();
  recogniser.end();
  expect(recogniser.setCategoryIOS.mock.calls).toEqual([[{ category: 'playback' }]]);
});
