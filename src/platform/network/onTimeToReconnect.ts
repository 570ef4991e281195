import { onForeground } from '@/platform/app/onForeground';
import { onNetworkChange } from '@/platform/network/network';

/**
 * For whoever keeps a connection open. What was opened on the last network may be dead without a word, and a try that
 * waits for its turn needn't wait longer: not on a new network, nor when the app is in front again.
 */
export function onTimeToReconnect(reconnect: (isNewNetwork: boolean) => void): () => void {
  const stops = [onNetworkChange(() => reconnect(true)), onForeground(() => reconnect(false))];
  return () => stops.forEach((stop) => stop());
}
