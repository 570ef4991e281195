import { onAppStateChange } from '@/platform/app/appState';
import { onConnectionChange, onNetworkChange } from '@/platform/network/network';

/**
 * Notes whether the phone has lost or changed its network, or was in a pocket, since this was called. What was under way
 * then may be dead: an iPhone stops an app that was left, and tells of the lost requests before it is in front again.
 */
export function watchForGap() {
  let hadGap = false;
  const note = () => void (hadGap = true);
  const stops = [onConnectionChange(note), onNetworkChange(note), onAppStateChange(note)];
  return { hadGap: () => hadGap, stop: () => stops.forEach((stop) => stop()) };
}
