// A browser would run these with the app's own rights; on a phone no app takes them.
const SCRIPT_SCHEMES = ['javascript:', 'vbscript:', 'data:'];

/** Opens an address in a new tab. Resolves with false when it is no address. */
export async function openLink(url: string): Promise<boolean> {
  if (!URL.canParse(url) || SCRIPT_SCHEMES.includes(new URL(url).protocol)) return false;
  window.open(url, '_blank', 'noopener');
  return true;
}
