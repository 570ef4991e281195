// The browser's launch picture is the page's own markup, which the first drawing replaces.
export const holdNativeSplash = () => {};
export const hideNativeSplash = () => {};
