import type { Step, Stop } from '../stops/Stop';

const verify = (code: string): Step[] => [{ type: code, into: 'code' }, { press: 'Verify OTP' }];

export const stops: Stop[] = [
  {
    name: 'second factor',
    user: 'kenji',
    steps: [{ type: '24', into: 'code' }],
    shows: ['Enter verification code', 'Verify OTP'],
  },
  {
    name: 'sending the code',
    user: 'kenji',
    arrange: (sandbox) => sandbox.orders.delay('sendOTP', 20_000),
    shows: ['Sending OTP'],
  },
  { name: 'a wrong code', user: 'kenji', steps: verify('1357'), shows: ['Invalid OTP'] },
  { name: 'back to the form', user: 'kenji', steps: [{ press: 'Back' }], shows: ['sign-in-form'] },
  {
    name: 'a recovery by code',
    user: null,
    steps: [
      { press: 'Forgot Credentials?' },
      { type: 'kenji', into: 'recovery-credential' },
      { press: 'Send Password' },
      ...verify('2468'),
    ],
    shows: ['new-password'],
  },
  {
    name: 'no more codes today',
    user: 'kenji',
    arrange: (sandbox) => sandbox.orders.changeUser('kenji', { codesSentToday: 10 }),
    shows: ['You have exceeded your daily OTP limit'],
  },
];
