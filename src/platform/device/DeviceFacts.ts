export interface DeviceFacts {
  brand: string;
  model: string;
  isTablet: boolean;
  /** What the store knows of the installed app; empty in the browser, where nothing is installed. */
  applicationName: string;
  bundleId: string;
  versionName: string;
  versionCode: string;
}
