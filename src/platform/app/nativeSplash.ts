import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the system's launch picture up until `hideNativeSplash`. */
export const holdNativeSplash = () => void preventAutoHideAsync();

export const hideNativeSplash = () => hide();
