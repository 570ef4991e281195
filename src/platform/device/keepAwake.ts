import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let calls = 0;
const holders = new Set<string>();

/** A class, a lesson, a recording or a transfer goes on. */
export const isKeptAwake = () => holders.size > 0;

/**
 * Keeps the display on until the returned function is called: a phone that locks itself halts the app, and with it
 * a recording or a transfer. A device or browser that refuses is left alone.
 */
export function keepAwake(): () => void {
  const tag = `app-${++calls}`;
  holders.add(tag);
  const begun = activateKeepAwakeAsync(tag);
  begun.catch(() => {});
  return () => {
    holders.delete(tag);
    void begun.then(() => deactivateKeepAwake(tag)).catch(() => {});
  };
}
