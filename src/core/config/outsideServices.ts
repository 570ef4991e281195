import { buildSettings } from '@/core/state/buildSettings';
import type { ChatDataSettings } from '@/platform/chatData/ChatDatabase';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import type { GoogleSettings } from '@/platform/signIn/GoogleService';
import type { MicrosoftSettings } from '@/platform/signIn/microsoftSignIn';
import type { FreshchatSettings, IntercomSettings } from '@/platform/supportChat/SupportDesk';

import { endpoints } from './endpoints';

const MICROSOFT_LOGIN_URL = 'https://login.microsoftonline.com';

const GOOGLE_IOS_CLIENTS = {
  gololonlimited: 'GOOGLE_IOS_CLIENT_ID_GOLOLON',
  nebejesmining: 'GOOGLE_IOS_CLIENT_ID_NEBEJES',
} as const;

/** What the platform's ports to outside services are handed. */
export const outsideServices = {
  /** None outside the workbench, whatever an edition has kept of the file that it was copied from. */
  getSandboxUrl: () => (buildSettings.WORKBENCH === 'true' ? buildSettings.SANDBOX_URL : undefined),

  getChatDataSettings: (): ChatDataSettings => ({
    apiKey: buildSettings.CHAT_API_KEY ?? '',
    authDomain: buildSettings.CHAT_AUTH_DOMAIN ?? '',
    databaseURL: buildSettings.CHAT_DATABASE_URL ?? '',
    projectId: buildSettings.CHAT_PROJECT_ID ?? '',
    storageBucket: buildSettings.CHAT_STORAGE_BUCKET ?? '',
    messagingSenderId: buildSettings.CHAT_SENDER_ID ?? '',
    sandboxUrl: outsideServices.getSandboxUrl(),
  }),

  getFreshchatSettings: (): FreshchatSettings => ({
    appId: buildSettings.FRESHCHAT_APP_ID ?? '',
    appKey: buildSettings.FRESHCHAT_APP_KEY ?? '',
    domain: buildSettings.FRESHCHAT_DOMAIN ?? '',
    sandboxUrl: outsideServices.getSandboxUrl(),
  }),

  getIntercomSettings: (): IntercomSettings => ({
    appId: buildSettings.INTERCOM_APP_ID ?? '',
    androidKey: buildSettings.INTERCOM_ANDROID_KEY ?? '',
    iosKey: buildSettings.INTERCOM_IOS_KEY ?? '',
    sandboxUrl: outsideServices.getSandboxUrl(),
  }),

  getMicrosoftSettings(): MicrosoftSettings {
    const { clientId, tenentId, iosRedirectUri, androidRedirectUri } =
      endpoints.BimevimSingaporeMsalConfiguration();
    const sandboxUrl = outsideServices.getSandboxUrl();
    return {
      clientId,
      authority: `${sandboxUrl ? `${sandboxUrl}/identity` : MICROSOFT_LOGIN_URL}/${tenentId}`,
      redirectUri: PlatformUtils.isiOS() ? iosRedirectUri : androidRedirectUri,
    };
  },

  /** Of the form of this edition. */
  getGoogleSettings(form: keyof typeof GOOGLE_IOS_CLIENTS): GoogleSettings {
    const key = PlatformUtils.isiOS() ? GOOGLE_IOS_CLIENTS[form] : 'GOOGLE_ANDROID_CLIENT_ID';
    return { clientId: buildSettings[key] ?? '', sandboxUrl: outsideServices.getSandboxUrl() };
  },
};
