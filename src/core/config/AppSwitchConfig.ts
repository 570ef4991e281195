import { appSwitch, buildSettings, type WhiteLabelAppConfig } from '@/core/state/buildSettings';
import { EncryptionConstants } from '@/core/storage/cipher';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { storageKeys } from '@/core/tables/storageKeys';

import { getAndroidCodePushKey, getCodePushDeploymentKey, getiOSCodePushKey } from './bundleVersion';

/** What the maker's service knows about the organisation behind a web address. */
export interface ClientLogoConfig {
  /** The address of its logo. */
  toplogo?: string;
  /** Its db pointer. */
  clientIdentifier?: string;
  /** Its single sign-on providers. */
  providerUrl?: { buttonText: string; url: string }[];
  uiOptions_hideLoginForm?: boolean;
}

let clientLogoConfig: ClientLogoConfig = {};

/** Whether this run is a white-label app's edition, and what that app handed over. Nobody waits for the writes. */
export const AppSwitchConfig = {
  getIsSwitchedFromWhiteLabelApp: () => appSwitch.isSwitched,
  setAppSwitchStatus(isSwitched: boolean) {
    appSwitch.isSwitched = isSwitched;
    void LocalStorage.setItem(storageKeys.keyIsSwitchedFromWhiteLabelApp, isSwitched);
  },
  saveAppLoadedInDefaultFlow(hasLoaded: boolean) {
    void LocalStorage.setItem(storageKeys.keyAppLoadedInDefaultFlow, hasLoaded);
  },

  getWhiteLabelAppConfig: () => appSwitch.config,
  setWhiteLabelAppConfig(config: WhiteLabelAppConfig) {
    appSwitch.config = config;
  },
  saveWhiteLabelAppConfig(config: WhiteLabelAppConfig) {
    appSwitch.config = config;
    void LocalStorage.setItem(storageKeys.keyWhiteLabelAppConfig, config);
  },
  forgetWhiteLabelAppConfig() {
    appSwitch.config = {};
    void LocalStorage.deleteItem(storageKeys.keyWhiteLabelAppConfig);
  },

  getClientLogoConfig: () => clientLogoConfig,
  setClientLogoConfig(config: ClientLogoConfig) {
    clientLogoConfig = config;
  },
  saveClientLogoConfig(config: ClientLogoConfig) {
    clientLogoConfig = config;
    void LocalStorage.setItem(storageKeys.keyClientLogoConfig, config);
  },

  getExternalApiUrl: () =>
    `${buildSettings.EXTERNAL_API_URL ?? ''}api/customer/getLogoConfig/?v=${Date.now()}`,
  getAndroidCodePushKey,
  getiOSCodePushKey,
  getCodePushDeploymentKey,
  EncryptionConstants,
};
