export const LoadingState = {
  FETCHING: 0,
  FETCHED_BUT_EMPTY: 1,
  FETCHED_AND_AVAILABLE: 2,
  OFFLINE_NOT_AVAILABLE: 3,
  /** A state of its own, so that no screen can mistake a failed request for "you have nothing to do". */
  FAILED: 4,
} as const;
export type LoadingState = (typeof LoadingState)[keyof typeof LoadingState];
