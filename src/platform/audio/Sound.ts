/** An address, or an imported sound file of the app. */
export type SoundSource = string | number;

export interface SoundListener {
  /** Once, when it can play. In seconds; 0 where the file doesn't say. */
  onLoad(duration: number): void;
  /** Four times a second while it plays. */
  onProgress(currentTime: number): void;
  onEnd(): void;
  /** The system has stopped it or won't start it: a call, headphones pulled out, a browser that waits for a tap. */
  onInterrupted(): void;
  onError(): void;
}

export interface Sound {
  /** While it still loads, it starts as soon as it can. */
  play(): void;
  pause(): void;
  seek(seconds: number): void;
  setRate(rate: number): void;
  /** Silences it and lets it go: the listener hears nothing more. */
  close(): void;
}

export type OpenSound = (source: SoundSource, listener: SoundListener) => Sound;
