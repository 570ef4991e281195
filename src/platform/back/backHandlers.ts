import { isStartCovered } from '@/platform/app/startCover';

/** Answers whether it has used the press up. */
export type BackPressHandler = () => boolean;

let newestFirst: BackPressHandler[] = [];

/** Returns the function that takes the handler away again. */
export function addBackHandler(handler: BackPressHandler) {
  newestFirst = [handler, ...newestFirst];
  return () => {
    newestFirst = newestFirst.filter((other) => other !== handler);
  };
}

/**
 * Offers one press of "back" to the handlers, newest first, until one uses it up. None hears it while the start
 * covers the screens: then it leaves the app.
 */
export function pressBack() {
  return !isStartCovered() && newestFirst.some((handler) => handler());
}
