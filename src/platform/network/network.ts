import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

// A state that the system doesn't know yet counts as connected: the first request will tell.
const hasNetwork = (state: NetInfoState) => state.isConnected !== false;

/** Empty without a network. A Wi-Fi that has got its line back counts as another one. */
const wayOut = (state: NetInfoState) =>
  hasNetwork(state) ? `${state.type} ${state.isInternetReachable !== false}` : '';

export const isConnected = (): Promise<boolean> => NetInfo.fetch().then(hasNetwork, () => true);

/** Tells when the network goes or comes back, not how it is now. Returns the function that stops listening. */
export const onConnectionChange = (listener: (isConnected: boolean) => void) =>
  onChange(hasNetwork, listener);

/** Tells when the network is back, or has given way to another one. Returns the function that stops listening. */
export const onNetworkChange = (listener: () => void) => onChange(wayOut, (way) => way && listener());

/** The library begins with the present state. */
function onChange<Value>(read: (state: NetInfoState) => Value, listener: (value: Value) => void): () => void {
  let before: Value | undefined;
  return NetInfo.addEventListener((state) => {
    const now = read(state);
    const hasChanged = before !== undefined && now !== before;
    before = now;
    if (hasChanged) listener(now);
  });
}
