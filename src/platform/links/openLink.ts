import { Linking } from 'react-native';

/** Hands an address to the device. Resolves with whether an app took it. */
export const openLink = (url: string): Promise<boolean> =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );
