/** A page can't open the browser's settings. */
export const openSettings = (): Promise<void> => Promise.reject(new Error('There are no settings to open.'));
