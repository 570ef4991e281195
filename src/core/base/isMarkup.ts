/** A Wi-Fi portal answers everything with its own page and status 200. The server never answers with markup. */
export const isMarkup = (responseText: string) => /^\s*</.test(responseText);
