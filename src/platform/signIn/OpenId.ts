export interface OpenIdRequest {
  /** The provider's address, under which its "/authorize" and "/token" lie. */
  provider: string;
  clientId: string;
  /** The browser has a return page of its own. */
  redirectUri?: string;
  scopes: string[];
}

interface OpenIdTokens {
  accessToken?: string;
  idToken?: string;
}

/** One sign-in at a provider's page, by code and PKCE. Nothing comes of it when the user gives up. */
export type Authorize = (request: OpenIdRequest) => Promise<OpenIdTokens | 'cancelled'>;
