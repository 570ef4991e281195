import { Dimensions } from 'react-native';

import type { DeviceFacts } from './DeviceFacts';

/** Android's own rule: a tablet's shorter side has at least this many layout units. */
const TABLET_SIDE = 600;

export function deviceInfo(): DeviceFacts {
  const { width, height } = Dimensions.get('window');
  return {
    maker: 'Browser',
    brand: 'Browser',
    model: globalThis.navigator?.userAgent ?? '',
    isTablet: Math.min(width, height) >= TABLET_SIDE,
    applicationName: '',
    bundleId: '',
    versionName: '',
    versionCode: '',
  };
}
