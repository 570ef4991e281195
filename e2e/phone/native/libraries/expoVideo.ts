import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

const LOADING_MS = 100;

/** Every video is a minute long and ready in a moment. It isn't asked for, and its time stands still. */
export const expoVideo: NativeLibrary = ({ clock }) => {
  class VideoPlayer extends Emitter {
    status = 'idle';
    playing = false;
    currentTime = 0;
    duration = 60;

    play() {
      this.setPlaying(true);
    }

    pause() {
      this.setPlaying(false);
    }

    async replaceAsync() {
      clock.after(LOADING_MS, () => {
        this.status = 'readyToPlay';
        this.emit('statusChange', { status: this.status });
      });
    }

    private setPlaying(isPlaying: boolean) {
      if (this.playing !== isPlaying) clock.after(0, () => this.emit('playingChange', { isPlaying }));
      this.playing = isPlaying;
    }
  }

  return { expoModules: { ExpoVideo: { VideoPlayer, VideoThumbnail: class extends Emitter {} } } };
};
