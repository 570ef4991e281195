import { Dimensions } from 'react-native';

import { deviceInfo } from './deviceInfo';
import { PlatformUtils } from './PlatformUtils';

const TALL_PHONE_HEIGHT = 800;
const heightAtStart = Dimensions.get('window').height;

const isTablet = () => (PlatformUtils.isiOS() ? PlatformUtils.isiPad() : deviceInfo().isTablet);

export const DeviceUtils = {
  isTablet,
  /** A tall phone, which gets larger keyboard offsets and headers on iOS. */
  isPhoneX: () => !isTablet() && heightAtStart >= TALL_PHONE_HEIGHT,
};
