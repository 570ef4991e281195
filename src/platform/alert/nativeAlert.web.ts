import type { ShowNativeAlert } from './alertContent';

/** The browser has no alert with buttons of our choosing: the app draws its own. */
export const showNativeAlert: ShowNativeAlert | undefined = undefined;
