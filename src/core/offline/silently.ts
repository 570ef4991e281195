/** For what has waited: it can go on doing so. A 401 that ended the session would end each one at the sign-in. */
export const SILENTLY = { suppressEvents: true, suppressDenial: true } as const;
