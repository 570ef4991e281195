/** Phones bring their own reader of codes. */
export function prepareScanner() {}
