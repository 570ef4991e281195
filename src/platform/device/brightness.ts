import { restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';

/** Only the app's own window changes, which needs no permission. */
export function setFullBrightness() {
  setBrightnessAsync(1).catch(() => {});
}

/** Android follows the system's setting again. An iPhone stays bright until it is locked. */
export function restoreBrightness() {
  restoreSystemBrightnessAsync().catch(() => {});
}
