import { fetchWithin } from '@/core/base/fetchWithin';
import { parseVariantStreams } from '@/core/base/hlsPlaylist';
import { securedAddress } from '@/platform/links/securedAddress';

const TIME_LIMIT_MS = 15_000;

export interface AdaptiveStreamOption {
  label: string;
  /** The picture's height in pixels. */
  value: number;
  type: 'resolution';
}

/** The qualities that an HLS master playlist offers. Rejects when it can't be fetched or read. */
export async function getAvailableAdaptiveStreams(
  url: string,
  headers?: Record<string, string>,
): Promise<AdaptiveStreamOption[]> {
  // A phone's own cookies would take the place of the one that the headers bring.
  const options = { headers, credentials: headers && 'omit' } as const;
  const response = await fetchWithin(TIME_LIMIT_MS, securedAddress(url), options);
  if (!response.ok) throw new Error(`The playlist was answered with status ${response.status}.`);
  return parseVariantStreams(await response.text()).flatMap(({ resolution }) =>
    resolution ? { label: `${resolution.height}p`, value: resolution.height, type: 'resolution' } : [],
  );
}
