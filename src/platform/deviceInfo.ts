import * as Application from 'expo-application';
import * as Device from 'expo-device';

export interface DeviceInfo {
  brand: string;
  model: string;
  isTablet: boolean;
  /** What the store knows of the installed app; empty in the browser, where nothing is installed. */
  applicationName: string;
  bundleId: string;
  versionName: string;
  versionCode: string;
}

export const deviceInfo = (): DeviceInfo => ({
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
  applicationName: Application.applicationName ?? '',
  bundleId: Application.applicationId ?? '',
  versionName: Application.nativeApplicationVersion ?? '',
  versionCode: Application.nativeBuildVersion ?? '',
});
