import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { AppConfig } from '@/core/AppConfig';
import { LocalStorage } from '@/core/storage/LocalStorage';

import { validateNewConfirmPassword, validateNewPassword } from './passwordRules';
import { savePassword } from './savePassword';

const passwordsOf = (oldPassword: string, newPassword: string, confirmPassword = newPassword) => ({
  oldPassword,
  newPassword,
  confirmPassword,
});

beforeEach(() => void signIn());
afterEach(() => jest.restoreAllMocks());

test.each([
  ['', 'New password cannot be empty', '', ''],
  ['no difference', 'New password and current password cannot be the same', 'old', 'old'],
  ['a slip', 'New passwords supplied do not match', 'new', 'nwe'],
  ['a weak one', 'Password does not meet the organizational password strength', 'new', 'new', '^.{8}'],
  ['a match anywhere', '', 'a new 1', 'a new 1', '\\d'],
  ["a pattern in the server's own dialect", '', 'new', 'new', '(?i)^[a-z]{8}$'],
])('typing the new password: %s', (_, message, newPassword, confirmPassword, pattern = '') => {
  expect(validateNewPassword(passwordsOf('old', newPassword, confirmPassword), pattern)).toBe(message);
});

test('typing the repetition asks for no difference from the old one', () => {
  expect(validateNewConfirmPassword(passwordsOf('old', 'old'), '')).toBe('');
});

test.each([
  ['taken', () => true, undefined],
  ['a wrong old password', () => false, 'Your current password is not right'],
  ['a broken rule', () => status(417, { message: 'Used before' }), 'Used before'],
  ['a broken rule without words', () => status(417, { message: '' }), ''],
  ['417 from somewhere else', () => new Response('<html>', { status: 417 }), 'Something went wrong'],
  ['any other failure', () => status(500, { message: 'Null reference' }), 'Something went wrong'],
])('saving the password: %s', async (_, answer, problem) => {
  stubServer({ 'api/user/updatePassword': answer });
  expect(await savePassword(passwordsOf('old', 'new'))).toBe(problem);
});

/** As a server does it, whose organisation lets nobody keep their password. */
function keepPassword(current: string) {
  const answers = { isLost: false, isAway: false };
  stubServer({
    updatePassword({ body }) {
      if (answers.isAway) return status(502);
      const { oldPassword, password } = JSON.parse(body!);
      const isRight = oldPassword === current;
      if (isRight && password === current) return status(417, { message: 'Used before' });
      if (isRight) current = password;
      return answers.isLost ? status(502) : isRight;
    },
  });
  return answers;
}

test.each([
  ['the same again', 'old', 'new', undefined],
  ['another one', 'old', 'newer', undefined],
  ['a wrong old one', 'odl', 'new', 'Your current password is not right'],
])('after a change whose answer was lost: %s', async (_, oldPassword, next, problem) => {
  const answers = keepPassword('old');
  const unanswered: string[] = [];
  answers.isLost = true;
  expect(await savePassword(passwordsOf(oldPassword, 'new'), unanswered)).toBe('Something went wrong');
  answers.isLost = false;
  expect(await savePassword(passwordsOf(oldPassword, next), unanswered)).toBe(problem);
});

test.each(['first', 'second', 'third'])(
  'after a change whose answer was lost, and one that never arrived: %s',
  async (next) => {
    const answers = keepPassword('old');
    const unanswered: string[] = [];
    answers.isLost = true;
    await savePassword(passwordsOf('old', 'first'), unanswered);
    answers.isAway = true;
    await savePassword(passwordsOf('old', 'second'), unanswered);
    Object.assign(answers, { isLost: false, isAway: false });
    expect(await savePassword(passwordsOf('old', next), unanswered)).toBe(undefined);
  },
);

test('where sign-in encrypts, both passwords go encrypted', async () => {
  const sent = stubServer({ updatePassword: () => true });
  await savePassword(passwordsOf('old', 'new'));
  jest.spyOn(AppConfig, 'isEncryptionEnabled').mockReturnValue(true);
  await savePassword(passwordsOf('old', 'new'));
  const { KEY, IV } = AppConfig.EncryptionConstants;
  expect(sent.map(({ body }) => JSON.parse(body!))).toEqual([
    { UserId: 1001, password: 'new', oldPassword: 'old' },
    {
      UserId: 1001,
      password: LocalStorage.getEncryptedValue(KEY, IV, 'new'),
      oldPassword: LocalStorage.getEncryptedValue(KEY, IV, 'old'),
      authType: 5,
    },
  ]);
});
