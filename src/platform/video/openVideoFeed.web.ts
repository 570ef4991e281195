import type { VideoPlayer } from 'expo-video';
import type HlsPlayer from 'hls.js';
import type { RefObject } from 'react';

import { isHlsAddress, type VideoFeed, type VideoFeedListener } from './VideoSurfaceProps';

/** hls.js's number for "by the connection", and what `findIndex` gives for no match. */
const ANY_LEVEL = -1;

/** Works on the element itself: the library's `replace` starts playing, and its `play` leaves refusals uncaught. */
export function openVideoFeed(
  player: VideoPlayer,
  view: unknown,
  uri: string,
  { onSize, onError }: VideoFeedListener,
  _extras?: object,
): VideoFeed {
  const video = (view as { nativeRef: RefObject<HTMLVideoElement> }).nativeRef.current;
  let isOpen = true;
  let wantedHeight: number | undefined;
  let hls: HlsPlayer | undefined;

  function applyHeight() {
    if (!hls?.levels.length) return;
    const level = hls.levels.findIndex(({ height }) => height === wantedHeight);
    // A chosen quality shows at once; the way back to "Auto" needn't stop the picture.
    if (level !== ANY_LEVEL) hls.currentLevel = level;
    else if (!hls.autoLevelEnabled) hls.nextLevel = ANY_LEVEL;
  }

  /** A paused video keeps the frames that it has decoded in the old quality, until it seeks. */
  function redrawIfPaused() {
    const { paused, currentTime } = video;
    if (paused) video.currentTime = currentTime;
  }

  // Browsers that play streams themselves offer no choice of quality.
  async function openStream() {
    const { default: Hls } = await import('hls.js');
    if (!isOpen) return;
    if (!Hls.isSupported()) return openDirectly();
    hls = new Hls();
    hls.on(Hls.Events.MANIFEST_PARSED, applyHeight);
    hls.on(Hls.Events.BUFFER_FLUSHED, redrawIfPaused);
    hls.on(Hls.Events.ERROR, (_event, { fatal, error }) => fatal && onError(error));
    hls.loadSource(uri);
    hls.attachMedia(video);
  }

  function openDirectly() {
    video.src = uri;
  }

  function tellSize() {
    if (video.videoWidth) onSize({ width: video.videoWidth, height: video.videoHeight });
  }
  video.addEventListener('loadedmetadata', tellSize);

  if (isHlsAddress(uri)) openStream().catch(onError);
  else openDirectly();

  return {
    // Of the other rejections, a pause that came first is no failure, and a bad source has its own event.
    play: () =>
      video.play().then(
        () => true,
        (error: DOMException) => error.name !== 'NotAllowedError',
      ),
    setRenditionHeight(height) {
      wantedHeight = height;
      applyHeight();
    },
    close() {
      isOpen = false;
      video.removeEventListener('loadedmetadata', tellSize);
      // In the browser nothing else stops the player's clock, or the download.
      player.timeUpdateEventInterval = 0;
      hls?.destroy();
      video.removeAttribute('src');
      video.load();
    },
  };
}
