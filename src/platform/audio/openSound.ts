import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type { OpenSound } from './Sound';

const PROGRESS_INTERVAL_MS = 250;

let isModeSet = false;

/** Set once only: a second time would end the recorder's mode in the middle of a recording. */
function soundInSilentMode() {
  if (!isModeSet) setAudioModeAsync({ playsInSilentMode: true }).catch(() => {});
  isModeSet = true;
}

export const openSound: OpenSound = (source, listener) => {
  soundInSilentMode();
  // iOS would else end the app's audio session with each sound, and halt a video that plays beside it.
  const player = createAudioPlayer(source, {
    updateInterval: PROGRESS_INTERVAL_MS,
    keepAudioSessionActive: true,
  });
  let isLoaded = false;
  let isWanted = false;
  let wasHeard = false;

  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return listener.onError();
    if (status.isLoaded && !isLoaded) {
      isLoaded = true;
      listener.onLoad(Math.max(status.duration || 0, 0));
    }
    if (status.didJustFinish) return listener.onEnd();
    if (!isWanted) return;
    if (status.playing) {
      wasHeard = true;
      listener.onProgress(status.currentTime);
    } else if (wasHeard && status.timeControlStatus === 'paused') listener.onInterrupted();
  });

  return {
    play() {
      if (!isWanted) wasHeard = false;
      isWanted = true;
      player.play();
    },
    pause() {
      isWanted = false;
      player.pause();
    },
    seek: (seconds) => void player.seekTo(seconds).catch(() => {}),
    setRate: (rate) => player.setPlaybackRate(rate, 'high'),
    close() {
      subscription.remove();
      player.pause();
      player.remove();
      player.release();
    },
  };
};
