export interface DeviceFacts {
  /** Who makes the device. One maker can have several brands. */
  maker: string;
  brand: string;
  model: string;
  isTablet: boolean;
  /** What the store knows of the installed app; empty in the browser, where nothing is installed. */
  applicationName: string;
  bundleId: string;
  versionName: string;
  versionCode: string;
}
