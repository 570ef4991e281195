/**
 * Android then lays the browser's page over the app and closes it with the app. Left to the library, it stands in a window
 * of its own: there the last page comes up again in place of the next, on a shared phone the last person's.
 */
export const OVER_THE_APP = { createTask: false };
