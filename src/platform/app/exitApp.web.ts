/** A page can't close its tab: it gives way to an empty one. */
export const exitApp = () => location.assign('about:blank');
