// Changes to the native projects for which Expo has no setting.
import configPlugins from 'expo/config-plugins.js';

const { AndroidConfig, withAndroidManifest, withEntitlementsPlist } = configPlugins;

/** Android's release builds refuse plain http, which is all that the sandbox speaks. */
export const withPlainHttp = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:usesCleartextTraffic'] = 'true';
    return mod;
  });

/** The store takes a permission for a need, and would keep the app from every tablet that lacks the part. */
export const withOptionalHardware = (config) =>
  withAndroidManifest(config, (mod) => {
    const names = ['camera', 'camera.autofocus', 'microphone', 'location'].map(
      (part) => `android.hardware.${part}`,
    );
    const { manifest } = mod.modResults;
    manifest['uses-feature'] = [
      ...(manifest['uses-feature'] ?? []).filter(({ $ }) => !names.includes($['android:name'])),
      ...names.map((name) => ({ $: { 'android:name': name, 'android:required': 'false' } })),
    ];
    return mod;
  });

/** expo-notifications always adds it, and then the app can be signed only by an account that has push. */
export const withoutPushEntitlement = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['aps-environment'];
    return mod;
  });
