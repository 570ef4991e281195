import { addEventListener, clearInitialURL } from 'expo-linking';
import { DeviceEventEmitter } from 'react-native';

import { isSignInReturn } from './isSignInReturn';

/** Hears the links that reach the running app, of its own scheme or https. Returns the function that stops listening. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = addEventListener('url', ({ url }) => {
    // The library would give it out as the launch link after a restart, and its token would be used twice.
    clearInitialURL();
    if (!isSignInReturn(url)) listener(url);
  });
  return () => subscription.remove();
}

/** Hands the running app a link as the system does. */
export function receiveLink(url: string) {
  DeviceEventEmitter.emit('url', { url });
}
