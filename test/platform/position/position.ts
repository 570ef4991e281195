import type { GetCurrentPosition } from '../../../src/platform/position/PositionError';

/** The device stands at 0, 0 until a test says otherwise. */
export const getCurrentPosition = jest.fn<ReturnType<GetCurrentPosition>, Parameters<GetCurrentPosition>>(
  async () => ({
    coords: { latitude: 0, longitude: 0 },
    isMocked: false,
  }),
);
