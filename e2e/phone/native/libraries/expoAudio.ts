import { audioRecorder } from '../audioRecorder';
import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

const LOADING_MS = 100;

/** Every sound is 12 s long and ready in a moment. It isn't asked for, and its time stands still. */
export const expoAudio: NativeLibrary = (phone) => {
  class AudioPlayer extends Emitter {
    constructor(source?: { uri?: string }) {
      super();
      phone.network.checkAddress(source?.uri);
      const status = { isLoaded: true, duration: 12, currentTime: 0 };
      phone.clock.after(LOADING_MS, () => this.emit('playbackStatusUpdate', status));
    }

    play() {}
    pause() {}
    async seekTo() {}
    setPlaybackRate() {}
    setActiveForLockScreen(_isActive: boolean, playing?: { artworkUrl?: string }) {
      phone.network.checkAddress(playing?.artworkUrl);
    }
    clearLockScreenControls() {}
    remove() {}
  }

  return { expoModules: { ExpoAudio: { ...audioRecorder(phone), AudioPlayer } } };
};
