import { signInLink } from '../../sandbox/records/signInLinks';
import type { Settings } from '../driver/AppDriver';
import type { Step, Stop } from '../stops/Stop';

/** In the maker's own app every edition would get the new page. */
const edition = (ENV: string, settings?: Settings) => ({
  user: null,
  settings: {
    APP_ID: 'com.client.app',
    IOS_APP_ID: 'com.client.app',
    LOGIN_LOGO: 'LoginLogo',
    ENV,
    ...settings,
  },
});

const typed = (name: string, password: string): Step[] => [
  { type: name, into: 'username' },
  { type: password, into: 'password' },
];

// Several of these editions offer no Arabic: the gallery's page shows their forms from right to left.
export const stops: Stop[] = [
  { name: 'a logo and one button', ...edition('kihivot'), shows: ['SIGN-IN WITH HRMS'] },
  {
    name: 'a logo and two white buttons',
    ...edition('bihosi'),
    steps: [{ press: 'NON-EMPLOYEE LOGIN' }, { press: 'Back' }],
    shows: ['EMPLOYEE LOGIN'],
  },
  {
    name: 'one button on the new page',
    ...edition('zozure', { LOGIN_LOGO: 'RadioKevetatLogo' }),
    shows: ['SIGN-IN WITH TOVRIN'],
  },
  {
    name: 'a mobile number',
    ...edition('gizonan', { LOGIN_LOGO: 'NivinelLogo' }),
    steps: typed('9800000009', 'farid1234'),
    shows: ['Mobile number', 'SIGN IN'],
  },
  {
    name: 'an applicant',
    ...edition('dohefeprod', { ENABLE_OTP_LOGIN: 'true' }),
    steps: [{ press: 'Applicant Login' }],
    shows: ['Applicant ID', 'Login with mobile', 'Powered by'],
  },
  {
    name: 'an applicant signing in by a link',
    ...edition('dohefeprod'),
    arrange: (sandbox) => sandbox.orders.delay('fetchAuthTypeInfoFromUserRef', 20_000),
    route: 'LoginView',
    params: (records) => ({ ssoUrl: signInLink(records) }),
    shows: ['sign-in-loader', 'Powered by'],
  },
  { name: 'Google and a sign-on page', ...edition('gololonlimited'), shows: ['google-sign-in'] },
  {
    name: 'Google and a password',
    ...edition('nebejesmining'),
    steps: typed('asha', 'asha1234'),
    shows: ['google-sign-in'],
  },
  { name: 'candidates and agents', ...edition('bimevimbrunei'), shows: ['Candidate ID', 'Agent Login'] },
  { name: 'agents alone', ...edition('bimevimsingapore'), shows: ['Agent Login'] },
  {
    name: 'white writing in the fields',
    ...edition('kefosis', { THEME_NAME: 'Kefosis' }),
    steps: [{ type: 'asha', into: 'username' }],
    shows: ['Login with PIZIDIT'],
  },
  { name: 'a long heading', ...edition('lobabitinsurance'), shows: ['Sign-in with OKTA'] },
  { name: 'three channels', ...edition('bimevimindo'), shows: ['Agency Channel'] },
  {
    name: "a channel's pages",
    ...edition('bimevimindo'),
    steps: [{ press: 'Agency Channel' }],
    shows: ['Probation Login', 'Go Back'],
  },
];
