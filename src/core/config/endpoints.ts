import { buildSettings, type BuildSettingKey } from '@/core/state/buildSettings';

import { BlobPaths } from './assetStore';
import { entitlements } from './entitlements';

const setting = (key: BuildSettingKey) => buildSettings[key] ?? '';

/** The maker's own services, and the keys of outside ones. */
export const endpoints = {
  getExternalApiUrl: () => `${setting('EXTERNAL_API_URL')}api/customer/getLogoConfig/`,
  getForgotPassUrl: () => `${setting('WEBHOOKS_URL')}api/ForgotPasswordService`,
  getRupalerDaAlertsApiUrl: () => setting('RUPALER_ALERTS_URL'),
  getSurveyUrl: (cp: string) => `${BlobPaths.basePath}/ScromPlayer/survey.html?cp=${cp}`,
  getTovrinLXPAvatarBlob: () =>
    `${setting('CONTENT_DELIVERY_URL')}/brevantaassetspublic/user-profile-images/lxp_profile_avatars/`,
  getPondrelUrl: () => entitlements.appEntitlements()?.pondrelWebUrl || setting('PONDREL_WEB_URL'),
  getZoomReplayWebUrl: () =>
    entitlements.appEntitlements()?.zoomReplayWebUrl || setting('VIDEO_PLAYER_WEB_URL'),
  /** The domains of the app's own short links; the last is the maker's. */
  getAppDomainUrls: () => setting('APP_DOMAIN_URLS').split(',').filter(Boolean),
  getPubnubKey: () => ({
    subscribeKey: setting('PUBNUB_SUBSCRIBE_KEY'),
    publishKey: setting('PUBNUB_PUBLISH_KEY'),
  }),

  BimevimSingaporeMsalConfiguration: () => ({
    clientId: setting('MSAL_CLIENT_ID'),
    tenentId: setting('MSAL_TENANT_ID'),
    iosRedirectUri: `msauth.${setting('IOS_APP_ID')}://auth`,
    androidRedirectUri: `msauth://${setting('APP_ID')}/${encodeURIComponent(setting('MSAL_SIGNATURE_HASH'))}`,
    enableBrokerRedirect: true,
  }),
};
