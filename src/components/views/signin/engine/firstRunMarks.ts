import { AppConfig } from '@/core/AppConfig';
import { LocalStorage } from '@/core/storage/LocalStorage';
import type { UserRecord } from '@/core/user/AuthResponse';

const { keys } = LocalStorage;

type Step = 'keyOtp' | 'keyPassword' | 'keyTermsAndConditions' | 'keyUserIntro';

/** Whether the user has done a one-time step on this device. Its screen stores the mark; any value counts. */
export const hasDone = async (step: Step, { userId }: { userId: number }) =>
  Boolean(await LocalStorage.getItem(`${keys[step]}${userId}`));

const consentKey = ({ userId, dbPointer = '' }: UserRecord) =>
  `${keys.keyIsConsentEnabled}${userId}${dbPointer.toLowerCase()}`;

export const hasAcceptedCookies = async (user: UserRecord) =>
  (await LocalStorage.getItem(consentKey(user))) === AppConfig.cookieConsentAcceptedState;

/** Never rejects: where it can't be stored, the next sign-in asks again. */
export const markCookiesAccepted = (user: UserRecord) =>
  LocalStorage.setItem(consentKey(user), AppConfig.cookieConsentAcceptedState);
