import { DeviceUtils } from '@/platform/device/DeviceUtils';

/** A list on the dashboard shows no more tiles than this. */
export const MOST_TILES = 10;

export const gridColumns = () => (DeviceUtils.isTablet() ? 3 : 2);
