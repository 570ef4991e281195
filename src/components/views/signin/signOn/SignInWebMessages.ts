/** The types of the messages that sign-in pages post to the app. */
export const SignInWebMessages = {
  TOVRIN_AUTH_TOKEN: 'tovrin_authToken',
  TOVRIN_REGISTER_CLOSE: 'tovrin_registerclose',
  TOVRIN_EXIT: 'tovrin_exit',
  TOVRIN_LOGIN: 'tovrin_login',
  TOVRIN_OAUTHCODE: 'tovrin_oauthCode',
  /** One edition's one-time-password page is done. */
  OTP: 'otp',
} as const;

/** A member of a message that should be a text; empty for whatever else a page has put there. */
export const textOf = (member: unknown) => (typeof member === 'string' ? member : '');
