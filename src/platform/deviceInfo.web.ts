import { Dimensions } from 'react-native';

export interface DeviceInfo {
  brand: string;
  model: string;
  isTablet: boolean;
  applicationName: string;
  bundleId: string;
  versionName: string;
  versionCode: string;
}

/** Android's own rule: a tablet's shorter side has at least this many layout units. */
const TABLET_SIDE = 600;

export function deviceInfo(): DeviceInfo {
  const { width, height } = Dimensions.get('window');
  return {
    brand: 'Browser',
    model: globalThis.navigator?.userAgent ?? '',
    isTablet: Math.min(width, height) >= TABLET_SIDE,
    applicationName: '',
    bundleId: '',
    versionName: '',
    versionCode: '',
  };
}
