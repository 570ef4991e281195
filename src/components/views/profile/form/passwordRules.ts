import { texts } from '@/language/texts';

export interface Passwords {
  oldPassword: string;
  newPassword: string;
  confirmPassword: string;
}

/** An organisation may write its pattern for its server, in a form that can't be read here: the server decides. */
function matches(pattern: string, password: string) {
  try {
    return new RegExp(pattern).test(password);
  } catch {
    return true;
  }
}

const strengthProblem = (password: string, pattern: string) =>
  matches(pattern, password) ? '' : texts().profile.passwordNoStrength;

/** What is wrong after the new password has been typed; empty when nothing is. */
export function validateNewPassword(passwords: Passwords, pattern: string): string {
  const { oldPassword, newPassword, confirmPassword } = passwords;
  const { passwordEmpty, passwordSame, passwordNoMatch } = texts().profile;
  if (!newPassword) return passwordEmpty;
  if (newPassword === oldPassword) return passwordSame;
  if (newPassword !== confirmPassword) return passwordNoMatch;
  return strengthProblem(newPassword, pattern);
}

/** The same after its repetition has been typed. */
export function validateNewConfirmPassword(passwords: Passwords, pattern: string): string {
  const { newPassword, confirmPassword } = passwords;
  const { passwordEmpty, passwordNoMatch } = texts().profile;
  if (!confirmPassword) return passwordEmpty;
  if (newPassword !== confirmPassword) return passwordNoMatch;
  return strengthProblem(newPassword, pattern);
}
