/** What the OpenID provider has promised to whoever brings a code. */
interface Grant {
  name: string;
  email: string;
  clientId: string;
  redirectUri: string;
  challenge: string;
  scope: string;
}

/** By code. Each is good once. */
export const makeSignInCodes = () => new Map<string, Grant>();
