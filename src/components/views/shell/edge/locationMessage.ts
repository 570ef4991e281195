import { GeoErrorCode } from '@/core/location/GeoLocation';
import { buildSettings } from '@/core/state/buildSettings';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** Why the location check has refused. The language packs have no texts for this. */
export function locationMessage(errorCode: number = GeoErrorCode.INTERNAL_ERROR): string {
  const settings = PlatformUtils.isiOS() ? 'Settings > Privacy > Location' : 'Settings';
  const messages: Record<number, string | undefined> = {
    [GeoErrorCode.PERMISSION_DENIED]: `"${buildSettings.APP_NAME}" does not have access to your location. To enable access, go to App Settings > Location`,
    [GeoErrorCode.POSITION_UNAVAILABLE]: `Position Unavailable. Enable Location Services in ${settings}`,
    [GeoErrorCode.TIMEOUT]: 'Location Timed out',
    [GeoErrorCode.PLAY_SERVICE_NOT_AVAILABLE]: 'Google Play Services not available',
    [GeoErrorCode.SETTINGS_NOT_SATISFIED]: 'Settings not satisfied',
    [GeoErrorCode.NOT_ACCESSIBLE]: 'Not accessible in this location',
    [GeoErrorCode.MOCKED]: 'Mocking location is not allowed',
    [GeoErrorCode.INTERNAL_ERROR]: 'Some internal error, please Retry',
  };
  return messages[errorCode] ?? '';
}
