import { fillMediaSession } from './fillMediaSession.web';
import type { OpenSound } from './Sound';

// The phones' library drops the browser's refusal to play, and never reports a sound's end by itself.
export const openSound: OpenSound = (source, listener) => {
  // Here an imported file is its address.
  const audio = new Audio(String(source));
  const closing = new AbortController();
  const on = (event: keyof HTMLMediaElementEventMap, hear: () => void) =>
    audio.addEventListener(event, hear, { signal: closing.signal });
  let isWanted = false;
  let clearControls: (() => void) | undefined;

  on('loadedmetadata', () => listener.onLoad(Number.isFinite(audio.duration) ? audio.duration : 0));
  on('timeupdate', () => audio.paused || listener.onProgress(audio.currentTime));
  on('pause', () => isWanted && audio.paused && !audio.ended && listener.onInterrupted());
  on('play', () => !isWanted && !audio.paused && clearControls && listener.onResumed());
  on('ended', listener.onEnd);
  on('error', listener.onError);

  return {
    play() {
      isWanted = true;
      audio.play().catch((error: Error) => {
        if (error.name === 'NotAllowedError' && !closing.signal.aborted) listener.onInterrupted();
      });
    },
    pause() {
      isWanted = false;
      audio.pause();
    },
    seek: (currentTime) => Object.assign(audio, { currentTime }),
    setRate: (playbackRate) => Object.assign(audio, { playbackRate }),
    showControls(nowPlaying) {
      clearControls = fillMediaSession(audio, nowPlaying);
    },
    close() {
      clearControls?.();
      closing.abort();
      audio.removeAttribute('src');
      audio.load();
    },
  };
};
