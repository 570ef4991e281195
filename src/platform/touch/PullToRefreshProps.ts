import type { ReactNode } from 'react';

/** It goes into a list's `refreshControl`. The kit's `AppRefreshControl` fills in colours and label. */
export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  backgroundColor: string;
  /** The name of the button that a mouse gets in place of the pull. */
  label: string;
  /** How far below the top the spinner appears. */
  progressViewOffset?: number;
  /** The scroll view, which wraps itself in its control everywhere but on iOS. */
  children?: ReactNode;
}
