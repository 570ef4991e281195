const VARIANT = /^#EXT-X-STREAM-INF:(.*)\n(?:#.*\n)*(.+)\n?/gm;

/**
 * An HLS master playlist with only the variants of one height, and with whole addresses, so that it can be
 * played from anywhere. The variant's own playlist wouldn't do: sound and subtitles may lie beside it.
 */
export function narrowPlaylist(playlist: string, playlistUrl: string, height: number) {
  const whole = (address: string) => new URL(address, playlistUrl).href;
  return playlist
    .trim()
    .replace(/\s*\n\s*/g, '\n')
    .replace(VARIANT, (_variant, attributes: string, address: string) =>
      heightIn(attributes) === height ? `#EXT-X-STREAM-INF:${attributes}\n${whole(address)}\n` : '',
    )
    .replace(/\bURI="([^"]+)"/g, (_attribute, address: string) => `URI="${whole(address)}"`);
}

const heightIn = (attributes: string) => Number(/\bRESOLUTION=\d+x(\d+)/.exec(attributes)?.[1]);
