import type { Ref } from 'react';

export interface VideoSurfaceHandle {
  seek(seconds: number): void;
}

export interface VideoSize {
  width: number;
  height: number;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoSurfaceHandle>;
  /** A file or an HLS stream. For another address, or to load this one again, change the surface's `key`. */
  uri: string;
  /** Sent with every request for the media, as they were when it opened. The browser sends none of them. */
  headers?: Record<string, string>;
  /** What Android's own controls call it while it plays in the background. */
  title?: string;
  resizeMode: 'contain' | 'cover' | 'stretch';
  paused: boolean;
  muted: boolean;
  /** The speed: 1 unless told otherwise. */
  rate?: number;
  /** Its sound goes on while the app isn't in front. */
  playsInBackground?: boolean;
  /** 250 unless told otherwise. */
  progressIntervalMs?: number;
  /** It loads ahead before it first plays. Others load no more than a first picture until then. */
  loadsAhead?: boolean;
  /** Holds a stream to its rendition of this many lines. Without it, the connection decides. */
  renditionHeight?: number;
  onLoadStart?: (event: { uri: string }) => void;
  /** Once, when it can play. */
  onLoad?: (event: { duration: number }) => void;
  /** The picture's proportions, about when it has loaded. Sound alone has none. */
  onSize?: (size: VideoSize) => void;
  /** While it plays, but not during a seek. How far it has loaded isn't always known. */
  onProgress?: (event: { currentTime: number; playableDuration?: number }) => void;
  /** The latest seek has arrived at its target. */
  onSeek?: (event: { currentTime: number }) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  /**
   * The system has stopped it, or won't let it start with sound: a call, another app's music, headphones
   * pulled out, a voice recording, a browser that waits for a first tap. It tries again when `paused` or `muted` changes.
   */
  onInterrupted?: () => void;
  /** Android's own controls want a paused one to go on. It rests until `paused` changes. */
  onResumed?: () => void;
}

export interface VideoFeedListener {
  onSize(size: VideoSize): void;
  onError(error: Error): void;
}

/** What phones and the browser do differently to a player. */
export interface VideoFeed {
  /** False when the system refuses. */
  play(): Promise<boolean>;
  setRenditionHeight(height: number | undefined): void;
  close(): void;
}

export const isHlsAddress = (uri: string) => uri.includes('.m3u8');
