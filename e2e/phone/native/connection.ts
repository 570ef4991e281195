import type { Phone } from '../device/Phone';

const disconnected = new WeakSet<Phone>();

/** What the system says about its network. */
export function connectionOf(phone: Phone) {
  const isConnected = !disconnected.has(phone);
  return { type: isConnected ? 'wifi' : 'none', isConnected, isInternetReachable: isConnected };
}

export function reportConnection(phone: Phone, isConnected: boolean) {
  if (isConnected) disconnected.delete(phone);
  else disconnected.add(phone);
  phone.emit('netInfo.networkStatusDidChange', connectionOf(phone));
}
