import { Platform } from 'react-native';

/** Android's API levels, to compare with `PlatformUtils.version`. */
export const ANDROIDVERSION = {
  KITKAT_1: 19,
  KITKAT_2: 20,
  LOLLIPOP_1: 21,
  LOLLIPOP_2: 22,
  MARSHMALLOW: 23,
  NOUGAT_1: 24,
  NOUGAT_2: 25,
  OREO_1: 26,
  OREO_2: 27,
  PIE: 28,
  ANDROID_Q: 29,
  ANDROID_R: 30,
  ANDROID_S_1: 31,
  ANDROID_S_2: 32,
  ANDROID_T: 33,
} as const;

interface Choices<T> {
  ios?: T;
  android?: T;
  default?: T;
}

function getStyles<T>(choices: Choices<T> & ({ default: T } | { ios: T; android: T })): T;
function getStyles<T>(choices: Choices<T>): T | undefined;
function getStyles<T>(choices: Choices<T>) {
  const own = Platform.OS === 'ios' ? 'ios' : 'android';
  return own in choices ? choices[own] : choices.default;
}

/** The browser takes the Android look: it answers as a recent Android does, except for its name. */
export const PlatformUtils = {
  isiOS: () => Platform.OS === 'ios',
  isAndroid: () => Platform.OS !== 'ios',
  isiPad: () => Platform.OS === 'ios' && Platform.isPad,
  getPlatformName: (): string => Platform.OS,
  getStyles,
  /** The API level on Android, the system's version (17.4) on iOS. */
  version: Platform.OS === 'web' ? ANDROIDVERSION.ANDROID_T : parseFloat(String(Platform.Version)),
};
