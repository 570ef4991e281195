export interface Recording {
  /** How much it has recorded. It halts during a call, and while the app isn't in front. */
  getSeconds(): number;
  /** Ends it and writes its file, over one that lies there. Rejects when nothing could be recorded. */
  stop(): Promise<void>;
  /** Ends it and keeps nothing. Never rejects. */
  discard(): Promise<void>;
}

export interface VoiceRecorder {
  /** Whether the microphone may be used; asks the user where needed. Never rejects. */
  requestPermission(): Promise<boolean>;
  /** Resolves once the microphone is listening. */
  start(path: string): Promise<Recording>;
}

/** Enough for speech. */
export const VOICE = { sampleRate: 22_050, numberOfChannels: 1, bitRate: 32_000 };
