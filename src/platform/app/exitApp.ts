import { BackHandler } from 'react-native';

/** Leaves the app on Android. iOS lets no app close itself: nothing happens there. */
export const exitApp = () => BackHandler.exitApp();
