import { appLanguages, canSupportVariableLanguages } from '@/language/languages';
import { getBackgroundColorByIndex, getProgressBarColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { executeInSequence } from './base/executeInSequence';
import { getAuthToken } from './base/getAuthToken';
import { getFileMimeType } from './base/mimeTypes';
import * as textForms from './base/textForms';
import { capitalizeFirstLetter } from './base/words';
import * as addresses from './config/addresses';
import * as bundleVersion from './config/bundleVersion';
import * as displayTexts from './config/displayTexts';
import { checkDBPointer, editions, skillListingItemImageRatio } from './config/editions';
import { endpoints } from './config/endpoints';
import * as enrolmentRules from './config/enrolmentRules';
import { entitlements } from './config/entitlements';
import { getMicroServiceUrl, MicroServiceTypes } from './config/microServices';
import * as offlineFiles from './config/offlineFiles';
import { outsideServices } from './config/outsideServices';
import { isIosInReview, screenValues } from './config/screenValues';
import { sessionValues } from './config/sessionValues';
import { authProvider, isOAuth, signInSwitches } from './config/signInSwitches';
import * as userTabs from './config/userTabs';
import { settings } from './settings/accessors';
import { currentDbPointer } from './state/session';
import { EncryptionConstants } from './storage/cipher';
import { AuthManager, FirstRunMarks, SignInProvider, UserContexts } from './tables/signInCodes';
import { createAuthenticatedUserFromServerResponse } from './user/createAuthenticatedUser';

/**
 * Where requests go, which edition is running and who is signed in.
 * The sign-in form loads every file named here, so none of them may load a heavy library before it is called.
 */
export const AppConfig = {
  // Addresses
  ...addresses,
  ...endpoints,
  ...outsideServices,
  MicroServiceTypes,
  getMicroServiceUrl,

  // The edition and its build
  ...editions,
  ...signInSwitches,
  ...bundleVersion,
  checkDBPointer,
  get isDevMode() {
    return __DEV__;
  },
  get dbPointer() {
    return currentDbPointer();
  },
  // A getter, so that the cipher's library is loaded only by those who encrypt.
  get EncryptionConstants() {
    return EncryptionConstants;
  },
  get authProvider() {
    return authProvider();
  },
  get isOAuth() {
    return isOAuth();
  },
  get IsIosInReview() {
    return isIosInReview();
  },

  // The user and what they may do
  ...sessionValues,
  ...entitlements,
  ...userTabs,
  ...enrolmentRules,
  ...FirstRunMarks,
  createAuthenticatedUserFromServerResponse,
  UserContexts,
  SignInProvider,
  AuthManager,

  // Files and links
  ...offlineFiles,
  getFileMimeType,
  getAuthToken,

  // What screens share
  ...screenValues,
  ...displayTexts,
  ...textForms,
  capitalizeFirstLetter,
  getBackgroundColorByIndex,
  getProgressBarColor,
  executeInSequence,
  get textInputSelectionColor() {
    return CurrentTheme.Theme.ACCENTCOLOR;
  },
  get allowFontScaling() {
    return settings.allowFontScaling;
  },
  get skillListingItemImageRatio() {
    return skillListingItemImageRatio();
  },
  get AppLanguages() {
    return appLanguages();
  },
  get canSupportVariableLanguages() {
    return canSupportVariableLanguages();
  },
};
