export interface Position {
  coords: { latitude: number; longitude: number; accuracy?: number | null; altitude?: number | null };
  /** Only Android can tell. */
  isMocked: boolean;
}

/** Both in milliseconds: how long to wait for a fix, and how old one may be that the device already has. */
export type GetCurrentPosition = (limits: { timeout: number; maximumAge: number }) => Promise<Position>;

/** 1 to 3 are also the browser's numbers. */
export const PositionErrorCode = {
  INTERNAL_ERROR: -1,
  PERMISSION_DENIED: 1,
  POSITION_UNAVAILABLE: 2,
  TIMEOUT: 3,
  PLAY_SERVICE_NOT_AVAILABLE: 4,
  SETTINGS_NOT_SATISFIED: 5,
} as const;

export type PositionErrorCodeValue = (typeof PositionErrorCode)[keyof typeof PositionErrorCode];

/** Why the device gave no position. */
export class PositionError extends Error {
  readonly code: PositionErrorCodeValue;

  constructor(code: PositionErrorCodeValue) {
    super(`No position (code ${code})`);
    this.code = code;
  }
}
