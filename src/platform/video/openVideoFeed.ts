import type { VideoPlayer, VideoSource, VideoSourceObject, VideoTrack } from 'expo-video';

import { securedAddress } from '@/platform/links/securedAddress';

import { narrowPlaylist } from './narrowPlaylist';
import {
  isHlsAddress,
  type VideoFeed,
  type VideoFeedListener,
  type VideoSurfaceProps,
} from './VideoSurfaceProps';

const PLAYLIST_TIME_LIMIT_MS = 15_000;
/** Of a frame that only tells its proportions. */
const SMALL = { maxWidth: 320, maxHeight: 320 };

type RequestHeaders = VideoSurfaceProps['headers'];
type SourceExtras = Pick<VideoSourceObject, 'headers' | 'metadata'>;

/** Gives a player its source. */
export function openVideoFeed(
  player: VideoPlayer,
  _view: unknown,
  address: string,
  { onSize, onError }: VideoFeedListener,
  extras: SourceExtras = {},
): VideoFeed {
  const uri = securedAddress(address);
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

  // An iPhone knows the tracks only after the player has said that it is ready.
  const tracks = player.addListener('sourceLoad', async ({ availableVideoTracks: [track] }) => {
    const size = track && (await sizeSeen(player, track, uri));
    if (size && isOpen) onSize(size);
  });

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
    close() {
      isOpen = false;
      tracks.remove();
    },
  };
}

/** A film that was taken upright lies on its side in its file, and so the track has it. A frame of it stands. */
async function sizeSeen(player: VideoPlayer, track: VideoTrack, uri: string) {
  if (!uri.startsWith('file:')) return track.size;
  try {
    const [frame] = await player.generateThumbnailsAsync([0], SMALL);
    if (!frame) return track.size;
    const { width, height } = frame;
    frame.release();
    return { width, height };
  } catch {
    return track.size;
  }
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
    // A phone's own cookies would take the place of the one that the headers bring.
    const response = await fetch(uri, { headers, credentials: headers && 'omit', signal: request.signal });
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
