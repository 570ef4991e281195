/*
 * Settings that need more than reading one value of one kind: they depend on the user, test the
 * stored value in their own way or check a whole setting. Each function looks its source up when
 * called, so the result follows whoever is signed in. Missing settings lead to a fixed answer
 * instead of an error.
 */
import { session } from '@/core/state/session';
import { ApplicationSettingIds as Ids } from '@/core/tables/applicationSettingIds';

import { withoutNulls } from './readersOf';
import type { MoreOption } from './settingTypes';
import { parsedSetting, settingObject, sources } from './sources';

/**
 * Without a user the optional call gives undefined, so the dashboard view is on.
 */
export const isDashboardView = () => !session.user?.isK12Segment();

/** A tab is there unless its entitlement says otherwise. */
export function isTabAvailable(name: string) {
  const stored = sources.appEntitlements()?.[name];
  return stored === undefined || Boolean(stored);
}

/**
 * Only a real true counts here; the learning wallet below also accepts a truthy value such as 1.
 */
export const isNewFlashCardEnabled = () => settingObject(Ids.FLASHCARD_CONFIGURATION)?.enabled === true;

export function getLearningWalletConfig() {
  const wallet = session.user?.getLearningWalletConfig;
  // A disabled wallet and a missing one both become false, which `hasLearningWallet` relies on.
  return wallet?.enabled ? wallet : false;
}

export const hasLearningWallet = () => getLearningWalletConfig() !== false;

export const moreOptionsMenuNeeded = () => Boolean(parsedSetting(Ids.MORE_OPTIONS_MENU_NEEDED));

export function moreOptionsMenuValue(): readonly MoreOption[] {
  const options = parsedSetting(Ids.MORE_OPTIONS_MENU_VALUE);
  return Array.isArray(options) ? withoutNulls(options) : [];
}

export function canAddCertificate() {
  type System = { userCertificateConfiguration?: { allowAddCertificateForLearner?: boolean } };
  const certificates = settingObject<System>(Ids.SYSTEM_CONFIGURATION)?.userCertificateConfiguration;
  // `??` lets null and a missing value mean allowed, while a stored false still forbids.
  return Boolean(certificates?.allowAddCertificateForLearner ?? true);
}

export const hasNlpSearchConfiguration = () => !!settingObject(Ids.NLP_SEARCH_CONFIGURATION);

export function isPazijexSearchEnabled() {
  const search = settingObject<{ searchConfiguration?: { provider?: string } }>(Ids.NLP_SEARCH_CONFIGURATION);
  return search?.searchConfiguration?.provider === 'pazijex';
}

export const isManagerAssesmentEnabled = () =>
  Boolean(sources.skillScoreConfiguration()?.managerAssesmentConfiguration?.isEnabled);
