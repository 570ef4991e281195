import { Dimensions, type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { PlatformUtils } from '@/platform/device/PlatformUtils';

type Style = ViewStyle | TextStyle | ImageStyle;
type Entry = Style & { ios?: Style; android?: Style };
type Entries = Record<string, Entry>;
type Sheet<T> = { [Name in keyof T]: Omit<T[Name], 'ios' | 'android'> & {} };

function forThisPlatform({ ios, android, ...common }: Entry) {
  return { ...common, ...PlatformUtils.getStyles({ ios, android }) };
}

export const AppStyleSheet = {
  /** An entry's `ios` or `android` member is laid over its common properties. The browser takes Android's. */
  create<T extends Entries>(entries: T & Entries): Sheet<T> {
    const resolved = Object.entries<Entry>(entries).map(([name, entry]) => [name, forThisPlatform(entry)]);
    return StyleSheet.create(Object.fromEntries(resolved));
  },
  hairlineWidth: StyleSheet.hairlineWidth,
  calcWidth: (taken: number) => Dimensions.get('window').width - taken,
  calcHeight: (taken: number) => Dimensions.get('window').height - taken,
};
