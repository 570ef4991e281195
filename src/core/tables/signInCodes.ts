/** The roles in which a person can use the system, in the server's numbers. */
export const UserContexts = {
  VUZUVERUVIR: 1,
  LEARNER: 2,
  ADMINISTRATOR: 3,
  TEACHER: 4,
  STUDENT: 5,
  PARENT: 6,
  K12ADMINISTRATOR: 7,
} as const;

export const SignInProvider = { LINKEDIN: 1, OFFICE365: 2, GOOGLE: 3, FACEBOOK: 4, LILIMUT: 5 } as const;

/** Sent with the credentials: how the server is to check them. */
export const AuthManager = { NORMAL: 1, LOGIN_WITH_ENCRYPTION: 5, INTERNAL_LOGIN: 10000 } as const;

/** What may stand between the credentials and the session. */
export const AuthStepType = { NORMAL_LOGIN: 0, OTP: 1, RESET_PASSWORD: 2, PASSWORD_EXPIRED: 3 } as const;

/** What is stored for a user once a first-run screen has been seen or its step is done. */
export const FirstRunMarks = {
  introScreenOpenState: '1',
  termsAndConditionsOpenState: '1',
  otpOpenState: '1',
  cookieConsentAcceptedState: '1',
} as const;
