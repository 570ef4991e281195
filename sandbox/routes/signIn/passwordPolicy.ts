import type { Records } from '../../records/makeRecords';
import { SettingIds } from '../../records/settings';
import { refuse } from '../../server/failures';

export const passwordPolicy = ({ organisation }: Records) => ({
  passwordRegex: String(organisation.settings[SettingIds.PASSWORD_COMPLEXITY] ?? ''),
  passwordComplexityRules: ['Use at least 8 characters.', "Don't use the password that you were given."],
});

const isStrong = (records: Records, password: string) =>
  new RegExp(passwordPolicy(records).passwordRegex).test(password);

export const isPasswordAllowed = (records: Records, password: string) =>
  password !== records.organisation.defaultPassword && isStrong(records, password);

/** The app shows a failure's own message only beside an empty error code. */
export function checkNewPassword(records: Records, password: string) {
  if (password === records.organisation.defaultPassword)
    refuse(400, 'The password is the default password.', 'FEQ_PasswordReset_001');
  if (!isStrong(records, password)) refuse(400, "This password doesn't meet the password policy.", '');
}
