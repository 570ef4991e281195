/*
 * Collects the fields that log records share: device facts, user, database pointer and time,
 * joined by the bundle version, which has to be awaited.
 */
import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

export function platformInfo() {
  const { versionCode, versionName, brand, model } = deviceInfo();
  return {
    platformName: PlatformUtils.getPlatformName(),
    platformVersion: Math.trunc(PlatformUtils.version),
    appVersionCode: versionCode,
    appVersionName: versionName,
    deviceBrand: brand,
    deviceModel: model,
  };
}

/** Who, where and when: what every log record begins with. */
export async function defaultParams() {
  // Clock and user are read before the await, so the record tells the moment of the call and not
  // the one when the bundle version arrived.
  const now = new Date();
  const user = AppConfig.getAppUser();
  const bundleVersionInfo = await AppConfig.fetchBundleVersion();
  return {
    host: deviceInfo().applicationName || buildSettings.APP_NAME,
    userName: user?.userName,
    userAgentString: JSON.stringify({ ...platformInfo(), bundleVersionInfo }),
    dbPointer: user?.dbPointer || AppConfig.getDbPointer(),
    timestampUTC: now.toUTCString(),
    timestampLocal: now.toString(),
  };
}
