import { editionSetting, type WhiteLabelKey } from '@/core/state/buildSettings';
import { AuthManager, SignInProvider } from '@/core/tables/signInCodes';

import { editions } from './editions';

const isOn = (key: WhiteLabelKey) => editionSetting(key) === 'true';

const getAuthManagerType = () => editionSetting('AUTH_MANAGER_TYPE') || AuthManager.NORMAL;

export const authProvider = () =>
  Object.entries(SignInProvider).find(([name]) => name === editionSetting('AUTH_PROVIDER'))?.[1];

/** Any text counts as on, even "false". */
export const isOAuth = () => editionSetting('ALLOW_OAUTH');

/** What the running edition offers for signing in. */
export const signInSwitches = {
  getDbPointer: () => editionSetting('DBPOINTER'),
  getAuthUrl: () => editionSetting('AUTHURL'),
  /** The name of the launch property that may carry a sign-in token. */
  getAuthTokenKey: () => editionSetting('AUTH_TOKEN_KEY') || 'authToken',
  getAuthManagerType,
  isEncryptionEnabled: () => String(getAuthManagerType()) === String(AuthManager.LOGIN_WITH_ENCRYPTION),
  getCalmoriaApiToken: () => editionSetting('API_TOKEN'),

  allowSSO: () => editions.isTajulesBuzz() || isOn('ALLOW_SSO'),
  allowLogin: () => editions.isTajulesBuzz() || (!editions.isTajules() && isOn('ALLOW_LOGIN')),
  isAllowLogout: () => !editions.isTajules(),
  disableForgotCredential: () =>
    editions.isVorides() || editions.isWopico() || editions.isJamores() || isOn('DISABLE_FORGOT_CREDENTIALS'),
  getThirdPartySSOUrl: () => editionSetting('THIRD_PARTY_SSO'),
  getIsDefaultToWebView: () => isOn('DEFAULT_TO_WEBPAGE'),

  allowOTPLogin: () => isOn('ENABLE_OTP_LOGIN'),
  OTPLoginButtonText: () => editionSetting('OTP_LOGIN_BUTTON_TEXT'),
  /** Any text counts as on, even "false". */
  renderOTPAsButton: () => editionSetting('OTP_RENDER_AS_BUTTON'),
  getOtpUrl: () => editionSetting('OTP_LOGIN_URL'),
  /** For a user who has no mobile number yet. */
  OTPProviderDefaultCountryCode: '91',

  isScreenshotEnabled: () => isOn('SCREENSHOTENABLED'),
  getLoginIntroScreenImages: () => editionSetting('LOGIN_INTRO_URLS').split(',').filter(Boolean),

  /** Appended to a web page's query, it makes the page show the organisation's logo. */
  getLogoIdentifier() {
    const host = /^[a-z]+:\/\/(?:[^/?#]*@)?([^/?#:]+)/i.exec(editionSetting('WEBURL'))?.[1];
    return host ? `&lang=en&logoIdentifier=${host}` : '';
  },
};
