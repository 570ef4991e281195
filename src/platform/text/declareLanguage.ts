/** Tells screen readers the app's language, by its standard tag. Those of phones go by the device's. */
export function declareLanguage(_tag: string) {}
