/*
 * Builds functions that hand out sign-in links and tokens, and that change what a client meets
 * around the sign-in. The link makers take the records as their first argument, which is filled in
 * here. The other functions write to the records in place or go through `changeEntitlements`.
 */
import { edition } from '../edition';
import { inDays } from '../records/dates';
import type { Records } from '../records/makeRecords';
import * as links from '../records/signInLinks';
import type { SandboxState } from './routeGroup';

type Entitlements = Record<string, unknown>;

export function makeSignInOrders(state: SandboxState, changeEntitlements: (changes: Entitlements) => void) {
  // Reads `state.records` at each call, not once at the start, so a link is made from the records
  // that the state holds then.
  const withRecords =
    <Values extends unknown[]>(make: (records: Records, ...values: Values) => string) =>
    (...values: Values) =>
      make(state.records, ...values);

  // For '2.0' this gives one entry, under the edition's link URL, with '2.0' for both systems.
  const onBothPlatforms = (version: string) => ({
    [edition.APP_LINK_URL]: { ios: version, android: version },
  });

  return {
    signInToken: withRecords(links.signInToken),
    signInLink: withRecords(links.signInLink),
    passwordResetLink: withRecords(links.passwordResetLink),
    welcomeLink: withRecords(links.welcomeLink),
    guestLink: withRecords(links.guestLink),
    shortLink: withRecords(links.shortLink),
    redirectingLink: withRecords(links.redirectingLink),
    /** Every link, sign-on token and intermediate token handed out so far. */
    expireTokens() {
      // Changes the stored tokens themselves; one made later keeps its own expiry.
      for (const token of [...state.records.tickets, ...state.records.pendingSignIns])
        token.expiresOn = inDays(-1);
    },

    requireTerms: () => changeEntitlements({ canShowTermsAndConditions: true }),
    requireCookieConsent: () =>
      changeEntitlements({ isCookieConsentEnabled: true, cookieConsentDomainId: 'acme-consent' }),
    requireMobileCheck: () => changeEntitlements({ canShowOTPView: true }),
    changeLogoConfig: (changes: Partial<Records['organisation']['logoConfig']>) =>
      void Object.assign(state.records.organisation.logoConfig, changes),

    putUnderReview(version = edition.VERSION) {
      state.records.appData.reviewIOSVersion = onBothPlatforms(version);
    },
    publishInStores(version: string) {
      state.records.appData.appVersion = onBothPlatforms(version);
    },
  };
}
