/** Those of other sites are the browser's business. */
export const clearCookies = () => {};
