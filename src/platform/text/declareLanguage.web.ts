export function declareLanguage(tag: string) {
  if (typeof document !== 'undefined') document.documentElement.lang = tag;
}
