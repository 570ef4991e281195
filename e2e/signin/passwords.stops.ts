import { passwordResetLink, welcomeLink } from '../../sandbox/records/signInLinks';
import type { Step, Stop } from '../stops/Stop';

const type = (password: string, confirmation = password): Step[] => [
  { type: password, into: 'new-password' },
  { type: confirmation, into: 'confirm-password' },
];

export const stops: Stop[] = [
  {
    name: 'a welcome link',
    user: null,
    route: 'LoginView',
    params: (records) => ({ ssoUrl: welcomeLink(records) }),
    steps: type('river-stone-7'),
    shows: ['Reset Password'],
  },
  {
    name: 'unlike passwords',
    user: 'diego',
    steps: type('river-stone-7', 'river-stone-8'),
    shows: ['Passwords does not match.'],
  },
  {
    name: 'the password policy',
    user: 'diego',
    steps: [{ press: 'Password Policy' }],
    shows: ['Use at least 8 characters.'],
  },
  {
    name: 'the default password again',
    user: 'diego',
    steps: [...type('Welcome@Acme'), { press: 'Reset Password' }],
    shows: ["The password can't be the same as the default password."],
  },
  {
    name: 'a password is reset',
    user: null,
    route: 'LoginView',
    params: (records) => ({ ssoUrl: passwordResetLink(records) }),
    steps: [...type('river-stone-7'), { press: 'Reset Password' }],
    shows: ['Password updated Successfully.'],
  },
];
