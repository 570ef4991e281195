import type { ComponentType } from 'react';

import { type LoadingTimeTracker, useTrackLoadingTime } from './useTrackLoadingTime';

/** Hands a component the two functions of `useTrackLoadingTime` as props. */
export function withTrackLoadingTime<Props extends object>(
  Component: ComponentType<Props & LoadingTimeTracker>,
) {
  return function TrackedComponent(props: Omit<Props, keyof LoadingTimeTracker>) {
    return <Component {...(props as Props)} {...useTrackLoadingTime()} />;
  };
}
