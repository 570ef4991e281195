import * as Application from 'expo-application';
import * as Device from 'expo-device';

import type { DeviceFacts } from './DeviceFacts';

export const deviceInfo = (): DeviceFacts => ({
  maker: Device.manufacturer ?? '',
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
  applicationName: Application.applicationName ?? '',
  bundleId: Application.applicationId ?? '',
  versionName: Application.nativeApplicationVersion ?? '',
  versionCode: Application.nativeBuildVersion ?? '',
});
