import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

export const SecureWindow = {
  /** Blocks or allows screenshots and recordings of the whole app, until the next call. */
  changeSecureWindow(isSecure: boolean) {
    // The library counts a block that failed as standing, and would skip every later one: so it is taken back.
    const change = isSecure
      ? preventScreenCaptureAsync().catch(() => allowScreenCaptureAsync())
      : allowScreenCaptureAsync();
    // Android refuses while the app has no window. The next screen that gains focus asks again.
    change.catch(() => {});
  },
};
