import { Platform } from 'react-native';

/** The desks reach iPhones through Apple, which knows them by a token of its own, and not by Firebase's. */
export async function deskToken(pushToken: string): Promise<string> {
  if (!pushToken || Platform.OS !== 'ios') return pushToken;
  const { getAPNSToken, getMessaging } =
    require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging');
  return (await getAPNSToken(getMessaging()).catch(() => null)) ?? '';
}
