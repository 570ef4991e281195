import type { NativeLibrary } from '../NativeLibrary';

/** The viewer brings a downloader, which the app leaves alone. */
export const pdf: NativeLibrary = () => ({ modules: { ReactNativeBlobUtil: {} } });
