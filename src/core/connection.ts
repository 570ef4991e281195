import { createHeartbeat } from '@/core/heartbeat';
import { isAnswered } from '@/core/offline/isServerThere';
import * as network from '@/platform/network/network';
import { onTimeToReconnect } from '@/platform/network/onTimeToReconnect';

type Listener = (isConnected: boolean) => void;

const RETRY_SECONDS = 30;

const listeners = new Set<Listener>();
/** Whether the network counts as none, whatever the phone says of it. */
let isSilent = false;
let stopAsking: (() => void) | undefined;

/**
 * On a Wi-Fi without a line the phone says that it is connected. From now on the network counts as none while the server
 * doesn't answer there, which it may do for minutes and then no more: until `trustNetwork`, it is asked again and again.
 */
export function distrustNetwork() {
  trustNetwork();
  let latest = 0;
  async function ask() {
    const number = ++latest;
    const isBack = await isAnswered();
    // On another network an older question fails late.
    if (number === latest && stopAsking === stop && isBack === isSilent) setSilent(!isBack);
  }
  const beat = createHeartbeat({ seconds: RETRY_SECONDS, afterAnswer: true }, ask);
  const stopListening = onTimeToReconnect(() => isSilent && void ask());
  function stop() {
    beat.stop();
    stopListening();
  }

  stopAsking = stop;
  setSilent(true);
  beat.start();
  // It may have been one request alone that got lost.
  void ask();
}

function setSilent(next: boolean) {
  isSilent = next;
  [...listeners].forEach((listener) => listener(!next));
}

/** For whoever goes online; and between two sessions, since a sign-in finds out by itself. */
export function trustNetwork() {
  stopAsking?.();
  stopAsking = undefined;
  isSilent = false;
}

/** As the platform's, but for a network that isn't trusted. */
export const isConnected = async () => !isSilent && network.isConnected();

export function onConnectionChange(listener: Listener): () => void {
  const stopListening = network.onConnectionChange((isOnline) => isSilent || listener(isOnline));
  listeners.add(listener);
  return () => {
    stopListening();
    listeners.delete(listener);
  };
}
