import * as Device from 'expo-device';
import * as Haptics from 'expo-haptics';
import { Vibration } from 'react-native';

import { PlatformUtils } from './PlatformUtils';

/** Families of model identifiers ("iPhone7,2") whose motor can only buzz. */
const OLD_MODELS = ['iPhone4', 'iPhone5', 'iPhone6', 'iPhone7'];

function canVibrate(): boolean {
  if (!PlatformUtils.isiOS()) return true;
  const [family = ''] = String(Device.modelId).split(',');
  return PlatformUtils.version >= 10 && !OLD_MODELS.includes(family);
}

/** `props` is the length in milliseconds. iOS knows no lengths and would buzz for 400: it gives a light tap. */
function vibrate({ props = 50 }: { props?: number } = {}): void {
  if (!canVibrate()) return;
  if (PlatformUtils.isiOS()) Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light).catch(() => {});
  else Vibration.vibrate(props);
}

export const VibrationUtils = { vibrate, canVibrate };
