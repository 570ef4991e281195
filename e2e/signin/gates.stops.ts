import type { Stop } from '../stops/Stop';

const mobileCheck: Pick<Stop, 'arrange'> = { arrange: (sandbox) => sandbox.orders.requireMobileCheck() };

export const stops: Stop[] = [
  { name: 'the mobile number', ...mobileCheck, shows: ['mobile-number'] },
  {
    name: 'no code can be sent',
    arrange(sandbox) {
      sandbox.orders.requireMobileCheck();
      sandbox.orders.changeUser('asha', { codesSentToday: 10 });
    },
    steps: [{ press: 'Send OTP' }],
    shows: ['No more codes can be sent today.'],
  },
  {
    name: 'a wrong code for the number',
    ...mobileCheck,
    steps: [{ press: 'Send OTP' }, { type: '1357', into: 'code' }, { press: 'Verify OTP' }],
    shows: ["The code doesn't match."],
  },
  {
    name: 'changing the number',
    ...mobileCheck,
    steps: [{ press: 'Send OTP' }, { press: 'Back' }],
    shows: ['Are you sure want to change Mobile Number?'],
  },
  { name: 'terms', arrange: (sandbox) => sandbox.orders.requireTerms(), shows: ['House rules', 'I accept'] },
  {
    name: 'cookie consent',
    arrange: (sandbox) => sandbox.orders.requireCookieConsent(),
    shows: ['cookie-consent'],
  },
  {
    name: 'cookie consent after a new password',
    user: 'diego',
    arrange: (sandbox) => sandbox.orders.requireCookieConsent(),
    steps: [
      { type: 'river-stone-7', into: 'new-password' },
      { type: 'river-stone-7', into: 'confirm-password' },
      { press: 'Reset Password' },
    ],
    shows: ['cookie-consent'],
  },
  {
    name: 'cookie consent without a domain',
    arrange: (sandbox) => sandbox.orders.changeEntitlements({ isCookieConsentEnabled: true }),
    shows: ['Domain ID not found'],
  },
];
