export interface VariantStream {
  /** As written in the playlist, so possibly relative to it. */
  uri: string;
  bandwidth: number;
  /** Missing for a stream of sound alone. */
  resolution?: { width: number; height: number };
}

const VARIANT_TAG = '#EXT-X-STREAM-INF:';

/** The variants of an HLS master playlist, in its order. Throws when the text is no playlist. */
export function parseVariantStreams(playlist: string): VariantStream[] {
  const lines = playlist.trim().split(/\s*\n\s*/);
  if (!lines[0]?.startsWith('#EXTM3U')) throw new Error('The text is not an HLS playlist.');

  const variants: VariantStream[] = [];
  let announcement: string | undefined;
  for (const line of lines) {
    if (line.startsWith(VARIANT_TAG)) {
      announcement = line.slice(VARIANT_TAG.length);
    } else if (announcement !== undefined && !line.startsWith('#')) {
      variants.push(toVariant(announcement, line));
      announcement = undefined;
    }
  }
  return variants;
}

function toVariant(attributeList: string, uri: string): VariantStream {
  const pairs = [...attributeList.matchAll(/([\w-]+)=("[^"]*"|[^,]*)/g)];
  const attributes = new Map(pairs.map(([, name, value]) => [name, value]));
  const [width, height] = (attributes.get('RESOLUTION') ?? '').split('x').map(Number);
  return {
    uri,
    bandwidth: Number(attributes.get('BANDWIDTH')) || 0,
    resolution: width && height ? { width, height } : undefined,
  };
}
