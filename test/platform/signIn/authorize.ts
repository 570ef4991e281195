import type { Authorize, OpenIdRequest } from '@/platform/signIn/OpenId';

/** The provider's page is closed without a sign-in, until a test says otherwise. */
export const authorize = jest.fn(async (_request: OpenIdRequest): ReturnType<Authorize> => 'cancelled');

/** A token that says this: `authorize.mockResolvedValue({ accessToken: tokenOf({ email }) })`. */
export const tokenOf = (claims: object) =>
  `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.`;
