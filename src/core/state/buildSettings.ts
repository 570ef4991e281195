import edition from '@/generated/edition.json';
import { settingOverrides } from '@/platform/app/settingOverrides';

/** The settings that a white-label app hands over with an app switch. */
export const WHITE_LABEL_KEYS = [
  // The addresses and db pointer of a single-client build
  'SERVER',
  'WEBURL',
  'CALMORIAURL',
  'CALMORIAWEBURL',
  'DBPOINTER',
  // Sign-in: the service that finds a user's organisation, and what the form offers
  'AUTHURL',
  'AUTH_TOKEN_KEY',
  'AUTH_MANAGER_TYPE',
  'AUTH_PROVIDER',
  'ALLOW_SSO',
  'ALLOW_LOGIN',
  'ALLOW_OAUTH',
  'THIRD_PARTY_SSO',
  'DEFAULT_TO_WEBPAGE',
  'DISABLE_FORGOT_CREDENTIALS',
  'ENABLE_OTP_LOGIN',
  'OTP_LOGIN_BUTTON_TEXT',
  'OTP_RENDER_AS_BUTTON',
  'OTP_LOGIN_URL',
  'API_TOKEN',
  // The intro before sign-in
  'LOGIN_INTRO_URLS',
  'SHOW_LOGIN_INTRO_SCREEN',
  'SHOW_LOGIN_INTRO_EVERY_TIME',
  // Screen capture, the client edition's name, its colour set
  'SCREENSHOTENABLED',
  'ENV',
  'THEME_NAME',
] as const;

export type WhiteLabelKey = (typeof WHITE_LABEL_KEYS)[number];
export type WhiteLabelAppConfig = Partial<Record<WhiteLabelKey, string>>;

export type BuildSettingKey =
  | WhiteLabelKey
  // The app in the stores
  | 'APP_NAME'
  | 'APP_ID'
  | 'IOS_APP_ID'
  | 'APP_SCHEME'
  | 'APP_ICON'
  | 'APPSTORE_URL'
  | 'VERSION'
  // The host, or an https address on it, whose links open the app
  | 'APP_LINK_URL'
  // The store identifiers of the maker's own apps (released and test), separated by commas
  | 'MAKER_APP_IDS'
  | 'MAKER_IOS_APP_IDS'
  // One client only; the three seconds of splash; the sign-in screen's logo
  | 'ISSPECIFIC'
  | 'SPLASHSCREEN'
  | 'LOGIN_LOGO'
  // Wishes of single clients: button colours (invertedAlert, brandTitles, orange); a status bar left alone
  | 'BUTTON_LOOK'
  | 'KEEP_SYSTEM_STATUS_BAR'
  // Over-the-air updates: the service, and its deployment keys for Android and iOS
  | 'UPDATES_URL'
  | 'AD_KEY'
  | 'I_KEY'
  // The maker's hosts, without a closing "/"
  | 'MAKER_WEB_URL'
  | 'ASSET_STORE_URL'
  | 'CONTENT_DELIVERY_URL'
  // Services that paths are appended to, with a closing "/"
  | 'EXTERNAL_API_URL'
  | 'WEBHOOKS_URL'
  | 'RUPALER_ALERTS_URL'
  // Whole addresses
  | 'LOG_COLLECTOR_URL'
  | 'ADOPTION_TRACKING_URL'
  | 'PONDREL_WEB_URL'
  | 'VIDEO_PLAYER_WEB_URL'
  | 'FLASHCARD_WEB_URL'
  | 'ASSESSMENT_EVALUATION_WEB_URL'
  | 'CONTEST_WEB_URL'
  | 'COACHING_WEB_URL'
  | 'OJT_WEB_URL'
  | 'AZURE_SSO_LOGIN_URL'
  // The domains of the app's own short links, separated by commas
  | 'APP_DOMAIN_URLS'
  // Live-session presence: PubNub, or a plain WebSocket broker when one is named
  | 'PUBNUB_SUBSCRIBE_KEY'
  | 'PUBNUB_PUBLISH_KEY'
  | 'PUBNUB_ORIGIN'
  | 'PRESENCE_BROKER_URL'
  // Microsoft sign-in
  | 'MSAL_CLIENT_ID'
  | 'MSAL_TENANT_ID'
  | 'MSAL_SIGNATURE_HASH'
  // Secrets: of the key-value store, of the cipher shared with the server, of the log collector
  | 'STORAGE_PASSPHRASE'
  | 'KEY'
  | 'IV'
  | 'LOG_TOKEN'
  // The gallery and the handles of tests and measurements
  | 'WORKBENCH';

type BuildSettings = Partial<Record<BuildSettingKey, string>>;

const built: BuildSettings = edition;

/** The build's own settings, whether or not the app has been switched. */
export const buildSettings: BuildSettings =
  built.WORKBENCH === 'true' ? { ...built, ...settingOverrides() } : built;

/** Settled by the app root before any screen opens. */
export const appSwitch: { isSwitched: boolean; config: WhiteLabelAppConfig } = {
  isSwitched: false,
  config: {},
};

/** A setting of the edition that is running: the white-label app's after a switch, else the build's. */
export const editionSetting = (key: WhiteLabelKey): string =>
  (appSwitch.isSwitched ? appSwitch.config : buildSettings)[key] ?? '';
