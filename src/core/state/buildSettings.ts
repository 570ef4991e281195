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
  // Where an Android edition that isn't in the store is downloaded
  | 'DOWNLOAD_PAGE_URL'
  | 'VERSION'
  // A whole number, higher at every upload to a store
  | 'BUILD_NUMBER'
  // The host, or an https address on it, whose links open the app; "*." before a host stands for its subdomains
  | 'APP_LINK_URL'
  // The store identifiers of the maker's own apps (the released one first), separated by commas
  | 'MAKER_APP_IDS'
  | 'MAKER_IOS_APP_IDS'
  // The released app's number in the App Store
  | 'MAKER_APP_STORE_ID'
  // One client only; the three seconds of splash; the sign-in screen's logo
  | 'ISSPECIFIC'
  | 'SPLASHSCREEN'
  | 'LOGIN_LOGO'
  // Wishes of single clients: button colours (invertedAlert, brandTitles, orange); a status bar left alone
  | 'BUTTON_LOOK'
  | 'KEEP_SYSTEM_STATUS_BAR'
  | 'HIDE_MATCHED_ACTIVITIES'
  | 'HIDE_POST_TO_BUZZ'
  // A profile without the mobile number; the address that its "Company" sends the user to in place of its choices
  | 'HIDE_MOBILE_NUMBER'
  | 'COMPANY_CHANGE_EMAIL'
  // Over-the-air updates: the service, and its deployment keys for Android and iOS
  | 'UPDATES_URL'
  | 'AD_KEY'
  | 'I_KEY'
  // The file of the certificate that updates must be signed for
  | 'UPDATES_CERTIFICATE'
  // Push: the paths of Firebase's service files. A platform without its file has no push
  | 'FIREBASE_ANDROID_FILE'
  | 'FIREBASE_IOS_FILE'
  // The maker's hosts, without a closing "/"
  | 'MAKER_WEB_URL'
  | 'ASSET_STORE_URL'
  | 'CONTENT_DELIVERY_URL'
  // The maker's sign-in hosts, each with its scheme and without a closing "/": the sign-in page, the sign-on
  // for an HR system, the two bridges, the one-time-password page, and the SSO host of a client that has its own
  | 'SIGN_IN_PAGE_URL'
  | 'HR_SIGN_ON_URL'
  | 'SSO_BRIDGE_URL'
  | 'SAML_BRIDGE_URL'
  | 'OTP_PAGE_URL'
  | 'CLIENT_SSO_URL'
  // That client's tenant address, with a closing "/"
  | 'CLIENT_TENANT_URL'
  // Services that paths are appended to, with a closing "/"
  | 'EXTERNAL_API_URL'
  | 'WEBHOOKS_URL'
  | 'RUPALER_ALERTS_URL'
  | 'HR_SERVICE_URL'
  | 'SKILL_SCORE_SERVICE_URL'
  | 'SHORT_LINK_SERVICE_URL'
  // Without a closing "/": the course collections' service, and the meeting host that may answer "/unsupported"
  | 'COLLECTIONS_SERVICE_URL'
  | 'MEET_URL'
  // Where YouTube's thumbnails lie, without a closing "/"; its public host unless another is named
  | 'YOUTUBE_THUMBNAIL_URL'
  // What is asked for to learn whether the network lets YouTube through; its player's script unless another is named
  | 'YOUTUBE_PROBE_URL'
  // The bare host of the events site, as it stands inside the live-events address
  | 'LIVE_EVENTS_HOST'
  // The short link that hands a white-label edition over: its domain on each platform, and the service's key
  | 'SHORT_LINK_DOMAIN_ANDROID'
  | 'SHORT_LINK_DOMAIN_IOS'
  | 'FIREBASE_WEB_API_KEY'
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
  | 'HR_TOKEN_CHECK_URL'
  // The organisation whose skill catalogue says that it is for internal circulation only
  | 'SKILL_DISCLAIMER_DB_POINTER'
  // The domain of the meeting service, whose links open outside the app
  | 'MEETING_SERVICE_DOMAIN'
  // The domains of the app's own short links, separated by commas
  | 'APP_DOMAIN_URLS'
  // Live-session presence: PubNub, or a plain WebSocket broker when one is named
  | 'PUBNUB_SUBSCRIBE_KEY'
  | 'PUBNUB_PUBLISH_KEY'
  | 'PUBNUB_ORIGIN'
  | 'PRESENCE_BROKER_URL'
  // The chat's Firebase project: one for all organisations
  | 'CHAT_API_KEY'
  | 'CHAT_AUTH_DOMAIN'
  | 'CHAT_DATABASE_URL'
  | 'CHAT_PROJECT_ID'
  | 'CHAT_STORAGE_BUCKET'
  | 'CHAT_SENDER_ID'
  // The two support chats. One without its app id isn't linked, and its entry in the menu does nothing
  | 'FRESHCHAT_APP_ID'
  | 'FRESHCHAT_APP_KEY'
  | 'FRESHCHAT_DOMAIN'
  | 'INTERCOM_APP_ID'
  | 'INTERCOM_ANDROID_KEY'
  | 'INTERCOM_IOS_KEY'
  // Microsoft sign-in
  | 'MSAL_CLIENT_ID'
  | 'MSAL_TENANT_ID'
  | 'MSAL_SIGNATURE_HASH'
  // Google sign-in: the web client that Android asks for, and the iOS client of each of the two forms
  | 'GOOGLE_ANDROID_CLIENT_ID'
  | 'GOOGLE_IOS_CLIENT_ID_GOLOLON'
  | 'GOOGLE_IOS_CLIENT_ID_NEBEJES'
  // Google's maps. A platform without its key shows a venue's name in place of the map
  | 'GOOGLE_MAPS_ANDROID_KEY'
  | 'GOOGLE_MAPS_IOS_KEY'
  // Secrets: of the key-value store, of the cipher shared with the server, of the log collector
  | 'STORAGE_PASSPHRASE'
  | 'KEY'
  | 'IV'
  | 'LOG_TOKEN'
  // The one password that the server expects of all guests
  | 'GUEST_PASSWORD'
  // In the workbench it stands in for Microsoft and YouTube, and in the browser for Google and the update service too
  | 'SANDBOX_URL'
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
