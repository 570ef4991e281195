import type { Ref } from 'react';

export interface VideoSurfaceHandle {
  seek(seconds: number): void;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoSurfaceHandle>;
  /** A file or an HLS stream. For another address, or to load this one again, change the surface's `key`. */
  uri: string;
  resizeMode: 'contain' | 'cover' | 'stretch';
  paused: boolean;
  muted: boolean;
  /** Holds a stream to its rendition of this many lines. Without it, the connection decides. */
  renditionHeight?: number;
  onLoadStart?: (event: { uri: string }) => void;
  /** Once, when it can play. */
  onLoad?: (event: { duration: number }) => void;
  /** Four times a second while it plays. */
  onProgress?: (event: { currentTime: number }) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  /**
   * The system has stopped it, or won't let it start with sound: a call, another app's music, headphones
   * pulled out, a browser that waits for a first tap. It tries again when `paused` or `muted` changes.
   */
  onInterrupted?: () => void;
}

/** What phones and the browser do differently to a player. */
export interface VideoFeed {
  /** False when the system refuses. */
  play(): Promise<boolean>;
  setRenditionHeight(height: number | undefined): void;
  close(): void;
}

export const isHlsAddress = (uri: string) => uri.includes('.m3u8');
