import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

// A state that the system doesn't know yet counts as connected: the first request will tell.
const hasNetwork = (state: NetInfoState) => state.isConnected !== false;

export const isConnected = (): Promise<boolean> => NetInfo.fetch().then(hasNetwork, () => true);

/** Tells when the network goes or comes back, not how it is now. Returns the function that stops listening. */
export function onConnectionChange(listener: (isConnected: boolean) => void): () => void {
  let before: boolean | undefined;
  return NetInfo.addEventListener((state) => {
    const now = hasNetwork(state);
    const hasChanged = before !== undefined && now !== before;
    before = now;
    if (hasChanged) listener(now);
  });
}
