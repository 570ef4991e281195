import { DeviceUtils } from '@/platform/device/DeviceUtils';

export const certificateColumns = () => (DeviceUtils.isTablet() ? 3 : 2);
