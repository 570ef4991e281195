import type { NowPlaying, OpenSound, SoundListener, SoundSource } from '@/platform/audio/Sound';

/** A test makes it report: `act(() => sounds.at(-1)!.onLoad(12))`. */
interface SilentSound extends SoundListener {
  source: SoundSource;
  isPlaying: boolean;
  isClosed: boolean;
  position: number;
  rate: number;
  nowPlaying?: NowPlaying;
}

/** Every sound that was opened, oldest first. */
export const sounds: SilentSound[] = [];

export const openSound: OpenSound = (source, listener) => {
  const sound = { ...listener, source, isPlaying: false, isClosed: false, position: 0, rate: 1 };
  sounds.push(sound);
  return {
    play: () => Object.assign(sound, { isPlaying: true }),
    pause: () => Object.assign(sound, { isPlaying: false }),
    seek: (position) => Object.assign(sound, { position }),
    setRate: (rate) => Object.assign(sound, { rate }),
    showControls: (nowPlaying) => Object.assign(sound, { nowPlaying }),
    close: () => Object.assign(sound, { isPlaying: false, isClosed: true }),
  };
};
