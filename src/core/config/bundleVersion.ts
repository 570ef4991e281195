import { buildSettings } from '@/core/state/buildSettings';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { getRunningUpdateLabel } from '@/platform/updates/updates';

export const getAndroidCodePushKey = () => buildSettings.AD_KEY || '0';
export const getiOSCodePushKey = () => buildSettings.I_KEY || '0';
export const getCodePushDeploymentKey = () =>
  PlatformUtils.isiOS() ? getiOSCodePushKey() : getAndroidCodePushKey();

/** "v3.2.1" as installed, "v3.2.1.7" with update v7 on top; nothing when the update service fails. */
export async function fetchBundleVersion(): Promise<string | undefined> {
  const { VERSION = '' } = buildSettings;
  try {
    const label = await getRunningUpdateLabel();
    if (!label) return `v${VERSION}`;
    return VERSION ? label.replace('v', () => `v${VERSION}.`) : label;
  } catch {
    return undefined;
  }
}
