import type { NowPlaying } from './Sound';

/** Hands the browser's media controls to this sound. Returns what clears them, unless another has them by then. */
export function fillMediaSession(audio: HTMLAudioElement, { title, artist, artworkUrl }: NowPlaying) {
  if (!('mediaSession' in navigator)) return undefined;
  const session = navigator.mediaSession;
  const metadata = new MediaMetadata({ title, artist, artwork: artworkUrl ? [{ src: artworkUrl }] : [] });
  const actions: [MediaSessionAction, () => void][] = [
    ['play', () => void audio.play().catch(() => {})],
    ['pause', () => audio.pause()],
    ['seekbackward', () => (audio.currentTime -= 10)],
    ['seekforward', () => (audio.currentTime += 30)],
  ];
  session.metadata = metadata;
  for (const [action, handler] of actions) session.setActionHandler(action, handler);

  return () => {
    if (session.metadata !== metadata) return;
    session.metadata = null;
    for (const [action] of actions) session.setActionHandler(action, null);
  };
}
