// What the outside services of an edition need in its native projects.

/** @typedef {Record<string, string>} Edition */

/**
 * @param {Edition} edition
 * @returns {import('expo/config').ExpoConfig['updates']}
 */
export function updateSettings({ UPDATES_URL, UPDATES_CERTIFICATE, AD_KEY, I_KEY }) {
  if (!UPDATES_URL) return { enabled: false };
  if (!UPDATES_CERTIFICATE) warnOfUnsignedUpdates();
  return {
    url: UPDATES_URL,
    // When to look for an update is for the app to decide.
    checkAutomatically: 'NEVER',
    // One set of headers serves both platforms; the service learns from "expo-platform" which key counts.
    requestHeaders: { 'android-deployment-key': AD_KEY || '0', 'ios-deployment-key': I_KEY || '0' },
    ...(UPDATES_CERTIFICATE && {
      codeSigningCertificate: UPDATES_CERTIFICATE,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    }),
  };
}

function warnOfUnsignedUpdates() {
  // One build reads the configuration many times, in several processes.
  if (process.env.WARNED_OF_UNSIGNED_UPDATES) return;
  process.env.WARNED_OF_UNSIGNED_UPDATES = 'true';
  console.warn(
    'This edition has an UPDATES_URL and no UPDATES_CERTIFICATE: the app will run whatever that address sends it.',
  );
}

/**
 * @param {Edition} edition
 * @returns {NonNullable<import('expo/config').ExpoConfig['plugins']>}
 */
export const servicePlugins = (edition) => [
  ...pushPlugins(edition),
  // Intercom starts when the app says so.
  ...(edition.INTERCOM_APP_ID ? [['@intercom/intercom-react-native', { useManualInit: true }]] : []),
  ['expo-build-properties', buildProperties(edition)],
];

/** Android needs no plugin: Expo itself applies its service file. */
function pushPlugins({ FIREBASE_ANDROID_FILE, FIREBASE_IOS_FILE }) {
  if (!FIREBASE_IOS_FILE) return [];
  if (!FIREBASE_ANDROID_FILE) throw new Error('FIREBASE_IOS_FILE needs FIREBASE_ANDROID_FILE beside it.');
  // As Swift packages Firebase would need dynamic frameworks, and Google's map refuses those.
  return [['@react-native-firebase/app', { ios: { disableSPM: true } }]];
}

const buildProperties = ({ FIREBASE_IOS_FILE, FRESHCHAT_APP_ID }) => ({
  // Freshchat's library lies in a repository of its own.
  ...(FRESHCHAT_APP_ID && { android: { extraMavenRepos: ['https://jitpack.io'] } }),
  ios: {
    // Without it, iOS 27 doesn't start an app that Xcode 27 has built.
    enableSceneSupport: true,
    ...(FIREBASE_IOS_FILE && { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBMessaging'] }),
  },
});

/** The ways back from Microsoft's and Google's pages on iOS. Google's is the client id, backwards. */
export function signInSchemes(edition) {
  const googleClients = new Set([edition.GOOGLE_IOS_CLIENT_ID_GOLOLON, edition.GOOGLE_IOS_CLIENT_ID_NEBEJES]);
  return [
    ...(edition.MSAL_CLIENT_ID ? [`msauth.${edition.IOS_APP_ID}`] : []),
    ...[...googleClients].filter(Boolean).map((id) => id.split('.').reverse().join('.')),
  ];
}

/**
 * The way back from Microsoft's page on Android. Other apps have the scheme too: host and path tell them apart.
 * @param {Edition} edition
 */
export function signInIntentFilters({ MSAL_CLIENT_ID, MSAL_SIGNATURE_HASH = '', APP_ID }) {
  if (!MSAL_CLIENT_ID) return [];
  const data = { scheme: 'msauth', host: APP_ID, path: `/${MSAL_SIGNATURE_HASH}` };
  return [{ action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'], data }];
}
