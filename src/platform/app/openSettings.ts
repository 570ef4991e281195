import { Linking } from 'react-native';

/** The app's page in the system's settings. Rejects where it can't be opened. */
export const openSettings = (): Promise<void> => Linking.openSettings();
