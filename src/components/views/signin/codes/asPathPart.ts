/** Typed text as one part of a request's path. Throws for "." and "..": no encoding keeps them from moving it. */
export function asPathPart(text: string) {
  if (/^\.{0,2}$/.test(text)) throw new Error('This text can be no part of a path.');
  return encodeURIComponent(text);
}
