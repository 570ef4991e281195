import { files } from '@/platform/files/files';

import { setMicrophoneOpen } from './microphone';
import { VOICE, type VoiceRecorder } from './VoiceRecorder';

const openMicrophone = async () =>
  navigator.mediaDevices.getUserMedia({
    audio: { sampleRate: VOICE.sampleRate, channelCount: VOICE.numberOfChannels },
  });

const close = (microphone: MediaStream) => microphone.getTracks().forEach((track) => track.stop());

/** A browser records WebM whatever the file is called. Players go by the content. */
export const recorder: VoiceRecorder = {
  // A browser asks only when the microphone is opened.
  requestPermission: () =>
    openMicrophone()
      .then(close)
      .then(
        () => true,
        () => false,
      ),

  async start(path) {
    const microphone = await openMicrophone();
    const tape = new MediaRecorder(microphone, { audioBitsPerSecond: VOICE.bitRate });
    const sound = new Promise<Blob>((resolve) => (tape.ondataavailable = ({ data }) => resolve(data)));
    tape.start();
    setMicrophoneOpen(true);
    const startedAt = Date.now();

    function end() {
      tape.stop();
      close(microphone);
      setMicrophoneOpen(false);
      return sound;
    }
    return {
      getSeconds: () => (Date.now() - startedAt) / 1000,
      stop: async () => save(await end(), path),
      discard: async () => void end(),
    };
  },
};

async function save(sound: Blob, path: string) {
  if (!sound.size) throw new Error('Nothing was recorded.');
  const address = URL.createObjectURL(sound);
  try {
    await files.makeFolder(path.slice(0, path.lastIndexOf('/')));
    await files.copy(address, path);
  } finally {
    URL.revokeObjectURL(address);
  }
}
