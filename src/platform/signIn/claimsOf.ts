/** What a JSON Web Token says, unchecked: only for one that came straight from its provider. Empty for any other text. */
export function claimsOf(token = ''): Record<string, string | undefined> {
  try {
    const bytes = atob(token.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/'));
    return Object(JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)))));
  } catch {
    return {};
  }
}
