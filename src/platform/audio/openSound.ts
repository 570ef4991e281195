import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type { OpenSound } from './Sound';

const PROGRESS_INTERVAL_MS = 250;

let isModeSet = false;

/** Set once only: a second time would end the recorder's mode in the middle of a recording. */
function soundInSilentMode() {
  if (!isModeSet) setAudioModeAsync({ playsInSilentMode: true }).catch(() => {});
  isModeSet = true;
}

/** The one player that has the lock screen. */
let controlled: AudioPlayer | undefined;

function handControlsTo(player: AudioPlayer | undefined) {
  controlled = player;
  // The system gives its controls only to a sound that silences other apps.
  const interruptionMode = player ? 'doNotMix' : 'mixWithOthers';
  setAudioModeAsync({ playsInSilentMode: true, shouldPlayInBackground: !!player, interruptionMode }).catch(
    () => {},
  );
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
  // A report that was under way when it was paused still says "playing".
  let hasFallenSilent = false;

  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return listener.onError();
    if (status.isLoaded && !isLoaded) {
      isLoaded = true;
      listener.onLoad(Math.max(status.duration || 0, 0));
    }
    if (status.didJustFinish) return listener.onEnd();
    if (!isWanted) {
      if (status.playing && hasFallenSilent && controlled === player) listener.onResumed();
      hasFallenSilent ||= !status.playing;
      return;
    }
    hasFallenSilent = wasHeard && status.timeControlStatus === 'paused';
    if (status.playing) {
      wasHeard = true;
      listener.onProgress(status.currentTime);
    } else if (hasFallenSilent) listener.onInterrupted();
  });

  return {
    play() {
      if (!isWanted) wasHeard = false;
      isWanted = true;
      try {
        player.play();
      } catch {
        // An iPhone refuses during a call. Whoever has just started it must hear of that later than of the start.
        queueMicrotask(() => isWanted && listener.onInterrupted());
      }
    },
    pause() {
      isWanted = false;
      player.pause();
    },
    seek: (seconds) => void player.seekTo(seconds).catch(() => {}),
    setRate: (rate) => player.setPlaybackRate(rate, 'high'),
    showControls(nowPlaying) {
      if (controlled === player) return;
      handControlsTo(player);
      player.setActiveForLockScreen(true, nowPlaying, { showSeekBackward: true, showSeekForward: true });
    },
    close() {
      isWanted = false;
      subscription.remove();
      if (controlled === player) {
        player.clearLockScreenControls();
        handControlsTo(undefined);
      }
      player.pause();
      player.remove();
      player.release();
    },
  };
};
