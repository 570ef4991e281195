import { PositionError, type GetCurrentPosition, type PositionErrorCodeValue } from './PositionError';

export const getCurrentPosition: GetCurrentPosition = (limits) =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ coords, isMocked: false }),
      ({ code }) => reject(new PositionError(code as PositionErrorCodeValue)),
      { ...limits, enableHighAccuracy: true },
    ),
  );
