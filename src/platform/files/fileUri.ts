const hasScheme = (text: string) => /^[a-z][a-z\d+.-]*:/i.test(text);

/** The "file://" address of a path; an address stays as it is. Escaping keeps a "%2e%2e" in a name a name. */
export const toFileUri = (path: string) =>
  hasScheme(path) ? path : `file://${path.split('/').map(encodeURIComponent).join('/')}`;

/** The path of a "file://" address, without a closing "/"; a path stays as it is. */
export const toPath = (uri: string) =>
  uri.startsWith('file://') ? decodeURIComponent(uri.slice('file://'.length)).replace(/\/$/, '') : uri;
