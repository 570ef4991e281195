import { signInLink } from '../../sandbox/records/signInLinks';
import type { Step, Stop } from '../stops/Stop';

const CLIENT_APP = { APP_ID: 'com.client.app', IOS_APP_ID: 'com.client.app' };

const typeAndSignIn = (password: string): Step[] => [
  { type: 'asha', into: 'username' },
  { type: password, into: 'password' },
  { press: 'Show password' },
  { press: 'Sign in' },
];

export const stops: Stop[] = [
  { name: 'the form', user: null, shows: ['sign-in-form'] },
  {
    name: 'a wrong password',
    user: null,
    steps: typeAndSignIn('guess'),
    shows: ['Username or password does not match.'],
  },
  {
    name: 'signing in',
    user: null,
    arrange: (sandbox) => sandbox.orders.delay('securesignin', 20_000),
    steps: typeAndSignIn('asha1234'),
    shows: ['Signing in'],
  },
  {
    name: 'signing in by a link',
    user: null,
    arrange: (sandbox) => sandbox.orders.delay('fetchAuthTypeInfoFromUserRef', 20_000),
    route: 'LoginView',
    params: (records) => ({ ssoUrl: signInLink(records) }),
    shows: ['sign-in-loader'],
  },
  {
    name: 'a link that has been used',
    user: null,
    route: 'LoginView',
    params(records) {
      const ssoUrl = signInLink(records);
      records.tickets.at(-1)!.isUsed = true;
      return { ssoUrl };
    },
    shows: ['This sign-in link has already been used.'],
  },
  {
    name: 'the classic page',
    user: null,
    settings: { ...CLIENT_APP, ENABLE_OTP_LOGIN: 'true' },
    shows: ['login-logo', 'Login with mobile'],
  },
  {
    name: 'a white edition, with a button for one-time passwords',
    user: null,
    settings: {
      ...CLIENT_APP,
      ENV: 'herova',
      LOGIN_LOGO: 'NivinelLogo',
      ENABLE_OTP_LOGIN: 'true',
      OTP_RENDER_AS_BUTTON: 'true',
      OTP_LOGIN_BUTTON_TEXT: 'Sign in with a code',
    },
    shows: ['Sign in with a code'],
  },
  { name: 'the splash', user: null, settings: { SPLASHSCREEN: 'true' }, shows: ['splash'] },
  {
    name: 'a start whose session gets no answer',
    link: 'http://localhost:4000/web/#!/module/101',
    arrange: ({ orders }) => orders.fail('api/account/refreshToken', 503),
    shows: ['Try Again', 'Sign in'],
  },
  {
    name: 'a newer version in the store',
    user: null,
    arrange: (sandbox) => sandbox.orders.publishInStores('1.1.0'),
    shows: ['New version of this app is available. Please update.'],
  },
];
