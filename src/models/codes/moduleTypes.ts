/** The server's codes for the kinds of module. It has no 6 or 7. */
export const ModuleTypes = { SELFPACED: 1, LIVE: 2, MOOC: 3, CLASSROOM: 4, ARTIFACT: 5, OJT: 8 } as const;

/** What a certificate was earned for. */
export const CertificateContextTypes = {
  SELFPACED: 1,
  LIVE: 2,
  MOOC: 3,
  CLASSROOM: 4,
  ARTIFACT: 5,
  JOURNEY: 100,
} as const;
