import { guestLink } from '../../sandbox/records/signInLinks';
import type { Step, Stop } from '../stops/Stop';

const toAddressEntry: Step = { press: 'Sign in with Organization account' };
const chooseOrganisation = (address = 'acme.example.com'): Step[] => [
  toAddressEntry,
  { type: address, into: 'organization-url' },
  { press: 'Next' },
];
const recovery: Step[] = [{ press: 'Forgot Credentials?' }, { type: 'asha', into: 'recovery-credential' }];

const guestForm = {
  user: null,
  route: 'LoginView',
  params: (records) => ({ ssoUrl: guestLink(records) }),
} satisfies Partial<Stop>;
const guest: Step[] = [
  { type: 'Priya Nair', into: 'guest-name' },
  { type: 'priya@northwind.example', into: 'guest-email' },
];

export const stops: Stop[] = [
  { name: 'recovery', user: null, steps: recovery, shows: ['I know my email'] },
  {
    name: 'recovery is asked for, on the classic page',
    user: null,
    settings: { APP_ID: 'com.client.app', IOS_APP_ID: 'com.client.app' },
    steps: [...recovery, { press: 'Send Password' }],
    shows: ['Password reset instructions sent on email and registered mobile number.'],
  },
  { name: 'a guest link', ...guestForm, steps: guest, shows: ['Get Started'] },
  { name: 'the address entry', user: null, steps: [toAddressEntry], shows: ['Enter Organization URL'] },
  {
    name: 'an unknown address',
    user: null,
    steps: chooseOrganisation('nobody.example.com'),
    shows: ['Please enter valid organization URL'],
  },
  { name: 'an organisation', user: null, steps: chooseOrganisation(), shows: ['Sign in with Acme ID'] },
  {
    name: 'providers only, under a long address',
    user: null,
    arrange: ({ orders }) => orders.changeLogoConfig({ uiOptions_hideLoginForm: true }),
    steps: chooseOrganisation('acme.learning-and-development.north-europe.example.com/academy'),
    shows: ['Partner sign-in'],
  },
  {
    name: "an organisation's recovery",
    user: null,
    steps: [...chooseOrganisation(), ...recovery],
    shows: ['organization-sign-in', 'Send Password'],
  },
  {
    name: "a provider's page",
    user: null,
    steps: [...chooseOrganisation(), { press: 'Partner sign-in' }, { wait: 600 }],
    shows: ['sign-on-sheet'],
  },
];
