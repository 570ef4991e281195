/** An address, or an imported sound file of the app. */
export type SoundSource = string | number;

/** What the lock screen says of a sound. */
export interface NowPlaying {
  title: string;
  artist?: string;
  artworkUrl?: string;
}

export interface SoundListener {
  /** When it can play, and again should the length come later. In seconds; 0 where the file doesn't say. */
  onLoad(duration: number): void;
  /** Four times a second while it plays. */
  onProgress(currentTime: number): void;
  onEnd(): void;
  /** The system has stopped it or won't start it: a call, headphones pulled out, a browser that waits for a tap. */
  onInterrupted(): void;
  /** Only with the lock screen's controls: they have started it again, or the system has, after a call. */
  onResumed(): void;
  onError(): void;
}

export interface Sound {
  /** While it still loads, it starts as soon as it can. */
  play(): void;
  pause(): void;
  seek(seconds: number): void;
  setRate(rate: number): void;
  /**
   * Wanted at each play. Until it is closed, it has the lock screen's controls and plays on in the background. Their
   * pause is an interruption.
   */
  showControls(nowPlaying: NowPlaying): void;
  /** Silences it and lets it go: the listener hears nothing more. */
  close(): void;
}

export type OpenSound = (source: SoundSource, listener: SoundListener) => Sound;
