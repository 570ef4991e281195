import { useEffect, useEffectEvent, useState } from 'react';

import { openSound } from '@/platform/audio/openSound';
import type { NowPlaying, Sound, SoundListener, SoundSource } from '@/platform/audio/Sound';

interface Options {
  /** Read when the sound is opened. */
  autoPlay?: boolean;
  rate?: number;
  /** `currentTime` follows the playing, at four redraws a second. */
  followsTime?: boolean;
  /** With it, the sound has the lock screen's controls from its first play on, and goes on in the background. */
  nowPlaying?: NowPlaying;
  /** It is back at its start by then. */
  onEnd?: () => void;
  /** A call or the like has paused it. */
  onInterrupted?: () => void;
  onError?: () => void;
}

interface SoundState {
  status: 'loading' | 'ready' | 'failed';
  /** True from `play` on, also while it still loads. */
  isPlaying: boolean;
  /** Both in seconds. */
  duration: number;
  currentTime: number;
}

const UNLOADED: SoundState = { status: 'loading', isPlaying: false, duration: 0, currentTime: 0 };

/** One sound, loaded at once and let go with its owner or for another source. Without a source there is none. */
export function useSound(source: SoundSource | null | undefined, options: Options = {}) {
  const { rate = 1 } = options;
  const [state, setState] = useState({ ...UNLOADED, source });
  if (state.source !== source) setState({ ...UNLOADED, source });

  const [holder] = useState(() => makeHolder((change) => setState((now) => ({ ...now, ...change }))));
  const latest = useEffectEvent(() => options);

  useEffect(() => {
    if (!source) return;
    holder.open(source, {
      onLoad: (duration) => holder.update({ status: 'ready', duration }),
      onProgress: (currentTime) => latest().followsTime && holder.update({ currentTime }),
      onInterrupted() {
        holder.pause();
        latest().onInterrupted?.();
      },
      onResumed: holder.play,
      onEnd() {
        holder.stop();
        latest().onEnd?.();
      },
      onError() {
        holder.close();
        holder.update({ status: 'failed', isPlaying: false });
        latest().onError?.();
      },
    });
    if (latest().autoPlay) holder.play();
    return holder.close;
  }, [source, holder]);

  useEffect(() => holder.setRate(rate), [source, holder, rate]);

  const { status, isPlaying, duration, currentTime } = state;
  useEffect(() => {
    const { nowPlaying } = latest();
    if (isPlaying && nowPlaying) holder.showControls(nowPlaying);
  }, [holder, isPlaying]);

  const { play, pause, stop, seek } = holder;
  return { status, isPlaying, duration, currentTime, play, pause, stop, seek };
}

/** Its functions keep their identity from sound to sound, and are harmless while there is none. */
function makeHolder(update: (change: Partial<SoundState>) => void) {
  let sound: Sound | undefined;
  const holder = {
    update,
    open(source: SoundSource, listener: SoundListener) {
      sound = openSound(source, listener);
    },
    close() {
      sound?.close();
      sound = undefined;
    },
    play() {
      sound?.play();
      update({ isPlaying: sound !== undefined });
    },
    pause() {
      sound?.pause();
      update({ isPlaying: false });
    },
    seek(currentTime: number) {
      sound?.seek(currentTime);
      update({ currentTime });
    },
    stop() {
      holder.pause();
      holder.seek(0);
    },
    setRate: (rate: number) => void sound?.setRate(rate),
    showControls: (nowPlaying: NowPlaying) => void sound?.showControls(nowPlaying),
  };
  return holder;
}
