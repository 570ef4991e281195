import type { VideoPlayer, VideoSource, VideoSourceObject } from 'expo-video';

import { narrowPlaylist } from './narrowPlaylist';
import { isHlsAddress, type VideoFeed, type VideoSurfaceProps } from './VideoSurfaceProps';

const PLAYLIST_TIME_LIMIT_MS = 15_000;

type RequestHeaders = VideoSurfaceProps['headers'];
type SourceExtras = Pick<VideoSourceObject, 'headers' | 'metadata'>;

/** Gives a player its source. */
export function openVideoFeed(
  player: VideoPlayer,
  _view: unknown,
  uri: string,
  onError: (error: Error) => void,
  extras: SourceExtras = {},
): VideoFeed {
  const allRenditions: VideoSource = { uri, ...extras, contentType: isHlsAddress(uri) ? 'hls' : 'auto' };
  let isOpen = true;
  let wantedHeight: number | undefined;

  async function load(height: number | undefined) {
    const isWanted = () => isOpen && height === wantedHeight;
    try {
      const source = height ? await oneRendition(uri, height, extras) : allRenditions;
      if (!isWanted()) return;
      const { currentTime } = player;
      await player.replaceAsync(source);
      if (isOpen && currentTime > 0) player.currentTime = currentTime;
    } catch (error) {
      if (isWanted()) onError(error as Error);
    }
  }

  load(undefined);
  return {
    async play() {
      player.play();
      return true;
    },
    setRenditionHeight(height) {
      if (height === wantedHeight) return;
      wantedHeight = height;
      load(height);
    },
    naturalSize: () => (player.videoTrack ?? player.availableVideoTracks[0])?.size,
    close() {
      isOpen = false;
    },
  };
}

/** The player can't be told a rendition, so it gets a playlist that has no other. Only Android reads these. */
async function oneRendition(uri: string, height: number, extras: SourceExtras): Promise<VideoSource> {
  const { text, url } = await fetchPlaylist(uri, extras.headers);
  const playlist = narrowPlaylist(text, url, height);
  // Not percent-encoded: Android's player decodes the address first, and then refuses a second comma.
  return { uri: `data:application/x-mpegURL;base64,${toBase64(playlist)}`, ...extras, contentType: 'hls' };
}

/** A body whose connection breaks comes out empty, or never ends. */
function fetchPlaylist(uri: string, headers: RequestHeaders) {
  const request = new AbortController();

  async function read() {
    const response = await fetch(uri, { headers, signal: request.signal });
    if (!response.ok) throw new Error(`The playlist was answered with status ${response.status}.`);
    const text = await response.text();
    if (!text) throw new Error('The playlist is empty.');
    return { text, url: response.url || uri };
  }

  return new Promise<{ text: string; url: string }>((resolve, reject) => {
    const limit = setTimeout(() => {
      reject(new Error('The playlist did not arrive in time.'));
      request.abort();
    }, PLAYLIST_TIME_LIMIT_MS);
    read()
      .then(resolve, reject)
      .finally(() => clearTimeout(limit));
  });
}

const toBase64 = (text: string) =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''));
