import type { Ref } from 'react';

import type { PictureSource } from '@/components/images/Picture';
import type { VideoSurfaceHandle, VideoSurfaceProps } from '@/platform/video/VideoSurfaceProps';

export const VideoViewResizeModes = { CONTAIN: 'contain', COVER: 'cover', STRETCH: 'stretch' } as const;
type VideoViewResizeMode = (typeof VideoViewResizeModes)[keyof typeof VideoViewResizeModes];

export interface VideoPlayerHandle {
  stopPlaying(): void;
  seekToStart(): void;
}

export interface VideoPlayerProps extends Pick<VideoSurfaceProps, 'onLoadStart' | 'onLoad' | 'onError'> {
  url: string;
  ref?: Ref<VideoPlayerHandle>;
  /** Receives the surface, for an owner that seeks. */
  forwardRef?: Ref<VideoSurfaceHandle>;

  autoPlay?: boolean;
  /** False holds an `autoPlay` video still. */
  videoRate?: boolean;
  /** The owner holds the video still by a `rate` of 0. */
  exposeControls?: boolean;
  rate?: number;

  /** No play button, and no shade behind it. */
  hideControls?: boolean;
  /** A tap anywhere starts the video, which then plays to its end. */
  showMinimalControls?: boolean;
  /** A preview: taps and long presses go to the owner. */
  showOnlyView?: boolean;
  /** Switches off the taps of the two forms above. */
  disabled?: boolean;
  /** On unless told otherwise. */
  hideProgressBar?: boolean;

  resizeMode?: VideoViewResizeMode;
  /** Shows `poster` until the video first plays. */
  showPoster?: boolean;
  poster?: PictureSource;
  posterResizeMode?: VideoViewResizeMode;

  onEnd?: (event: { duration: number }) => void;
  onViewPress?: () => void;
  onLongPress?: () => void;
  /** The user has pressed the play button, or paused by a tap. */
  onVideoPlayPauseStateChange?: (paused: boolean) => void;
}
