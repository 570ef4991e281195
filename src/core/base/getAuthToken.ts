/** The token of a sign-in link, https://host/auth/TOKEN/; empty for any other address. */
export function getAuthToken(url: string) {
  const [, token = ''] = /(?:^|\/)auth\/([^/?]*)\//.exec(url) ?? [];
  try {
    return decodeURIComponent(token);
  } catch {
    return '';
  }
}
