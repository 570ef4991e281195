/** Microsoft's answer comes back to the app as a link. It belongs to the sign-in that waits for it, and to no screen. */
export const isSignInReturn = (url: string) => /^msauth[.:]/i.test(url);
