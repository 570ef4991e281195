import { calculateDistanceBetweenTwoCoordinates } from '@/core/base/distance';
import { settings } from '@/core/settings/accessors';
import type { Geofence } from '@/core/settings/settingTypes';
import { Permissions } from '@/platform/permissions/permissions';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { getCurrentPosition } from '@/platform/position/position';
import { PositionError, PositionErrorCode, type Position } from '@/platform/position/PositionError';

export const GeoErrorCode = {
  ...PositionErrorCode,
  /** The device is outside every place that the organisation allows. */
  NOT_ACCESSIBLE: 6,
  /** The position comes from a mock-location app. */
  MOCKED: 7,
} as const;

export type GeoErrorCodeValue = (typeof GeoErrorCode)[keyof typeof GeoErrorCode];

/** What `GeoLocation` rejects with. */
export class LocationError extends Error {
  readonly errorType = 'location';
  readonly errorCode: GeoErrorCodeValue;

  constructor(errorCode: GeoErrorCodeValue) {
    super(`The location check failed with code ${errorCode}`);
    this.errorCode = errorCode;
  }
}

const DEFAULT_RADIUS_METRES = 1000;

/** iOS asks the user by itself, when the position is first read. */
async function requestLocationAccess() {
  return (
    PlatformUtils.isiOS() || !Permissions.isPermissionsDenied(await Permissions.requestLocationPermission())
  );
}

/** Gives nothing when the user refuses access. */
async function getPosition(): Promise<Position | undefined> {
  try {
    if (!(await requestLocationAccess())) return undefined;
    return await getCurrentPosition({ timeout: PlatformUtils.isiOS() ? 15_000 : 30_000, maximumAge: 1000 });
  } catch (error) {
    throw new LocationError(error instanceof PositionError ? error.code : GeoErrorCode.INTERNAL_ERROR);
  }
}

/** Resolves when the organisation lets the app be used where the device is now. */
async function canAccessNearThisLocation(): Promise<true | undefined> {
  const fences = settings.geoFencingConfigurations;
  if (!settings.isGeoFencingEnabled || !fences.length) return undefined;

  const position = await getPosition().catch(() => undefined);
  if (!position) throw new LocationError(GeoErrorCode.PERMISSION_DENIED);
  if (!fences.some((fence) => isInside(fence, position)))
    throw new LocationError(GeoErrorCode.NOT_ACCESSIBLE);
  if (position.isMocked && !PlatformUtils.isiOS()) throw new LocationError(GeoErrorCode.MOCKED);
  return true;
}

function isInside(fence: Geofence, { coords }: Position) {
  const km = calculateDistanceBetweenTwoCoordinates(
    coords.latitude,
    coords.longitude,
    fence.latitude,
    fence.longitude,
  );
  return km <= (fence.distanceToCover ?? DEFAULT_RADIUS_METRES) / 1000;
}

export const GeoLocation = {
  requestLocationAccess,
  getPosition,
  canAccessNearThisLocation,
  calculateDistanceBetweenTwoCoordinates,
};
