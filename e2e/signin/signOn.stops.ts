import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'the web sign-in',
    user: null,
    settings: { ENABLE_OTP_LOGIN: 'true' },
    steps: [{ press: 'Login with mobile' }],
    shows: ['sign-on-sheet'],
  },
  {
    name: 'a web sign-in without an address',
    user: null,
    settings: { ENABLE_OTP_LOGIN: 'true', OTP_LOGIN_URL: '' },
    steps: [{ press: 'Login with mobile' }, { press: 'Ok' }],
    shows: ['Something is broken. Please try again later.'],
  },
];
