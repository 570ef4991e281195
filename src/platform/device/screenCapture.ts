import { requireNativeModule } from 'expo';

interface NativeScreenCapture {
  preventScreenCapture(): Promise<void>;
  allowScreenCapture(): Promise<void>;
}

// The library's own functions skip a block that they believe to stand, but a window that Android builds anew has none.
const native = requireNativeModule<NativeScreenCapture>('ExpoScreenCapture');

export const SecureWindow = {
  /** Blocks or allows screenshots and recordings of the whole app, until the next call. */
  changeSecureWindow(isSecure: boolean) {
    const change = isSecure ? native.preventScreenCapture() : native.allowScreenCapture();
    // Android refuses while the app has no window. The next screen that gains focus asks again.
    change.catch(() => {});
  },
};
