export interface ShareContent {
  title?: string;
  message?: string;
  /** A file's path or a web address. */
  url?: string;
}

export interface ShareResult {
  action: 'sharedAction' | 'dismissedAction';
  /** The app that the user chose, where the platform tells. */
  activityType?: string | null;
}
