import { buildSettings, type WhiteLabelAppConfig } from '@/core/state/buildSettings';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { storageKeys } from '@/core/tables/storageKeys';
import { getLaunchLink } from '@/platform/links/launchLink';

import { AppSwitchConfig } from './AppSwitchConfig';
import { isAppSwitchLink, readAppSwitchLink } from './appSwitchLink';
import { fetchClientLogoConfig } from './fetchClientLogoConfig';
import { isOwnServer } from './isOwnServer';

export interface SettledEdition {
  themeName: string;
  /** The link that opened the app, for the screens to follow. */
  initialUrl?: string;
}

/**
 * Decides whether this run is the build's own edition or one that a white-label app handed over.
 * The first start that gets through decides for good. Never rejects.
 */
export async function settleEdition(): Promise<SettledEdition> {
  const [{ wasSwitched, wasOwnEdition, saved, isReadable }, link] = await Promise.all([
    recall(),
    launchLink(),
  ]);

  if (wasSwitched && saved) {
    await loadLogo(saved);
    return startSwitched(saved, link);
  }
  if (wasOwnEdition) return startOwnEdition(link);

  const isHandOver = link !== undefined && isAppSwitchLink(link);
  const initialUrl = isHandOver ? undefined : link;
  const handedOver = isHandOver ? readAppSwitchLink(link) : undefined;
  if (handedOver) AppSwitchConfig.saveWhiteLabelAppConfig(handedOver);

  // A saved edition without either flag is a hand-over that found no network last time.
  const offered = handedOver ?? saved;
  if (offered && (await loadLogo(offered)) && (await isTrusted(offered)))
    return startSwitched(offered, initialUrl);

  // A bad link, a failed request or a failed read must not shut the client's edition out for ever.
  // Later: the first value that is stored loads the cipher, and the start needn't wait for that.
  if (!offered && !isHandOver && isReadable) setTimeout(rememberOwnEdition);
  return startOwnEdition(initialUrl);
}

function rememberOwnEdition() {
  AppSwitchConfig.setAppSwitchStatus(false);
  AppSwitchConfig.saveAppLoadedInDefaultFlow(true);
}

async function recall() {
  let isReadable = true;
  const read = <T>(key: string) => LocalStorage.getItem<T>(key, (error) => (isReadable &&= !error));
  const [wasSwitched, wasOwnEdition, saved] = await Promise.all([
    read<boolean>(storageKeys.keyIsSwitchedFromWhiteLabelApp),
    read<boolean>(storageKeys.keyAppLoadedInDefaultFlow),
    read<WhiteLabelAppConfig>(storageKeys.keyWhiteLabelAppConfig),
  ]);
  return { wasSwitched, wasOwnEdition, saved, isReadable };
}

async function launchLink() {
  const link = await getLaunchLink().catch(() => undefined);
  // Native code reports a missing link as the text "null".
  return link && link !== 'null' ? link : undefined;
}

async function loadLogo({ WEBURL = '' }: WhiteLabelAppConfig) {
  try {
    AppSwitchConfig.setClientLogoConfig(await fetchClientLogoConfig(WEBURL));
    return true;
  } catch {
    return false;
  }
}

/** An edition that is refused is forgotten. One that can't be checked now is tried again at the next start. */
async function isTrusted(offered: WhiteLabelAppConfig) {
  const { clientIdentifier } = AppSwitchConfig.getClientLogoConfig();
  const isOwn = await isOwnServer(offered, clientIdentifier).catch(() => undefined);
  if (!isOwn) AppSwitchConfig.setClientLogoConfig({});
  if (isOwn === false) AppSwitchConfig.forgetWhiteLabelAppConfig();
  return isOwn;
}

const ownThemeName = () => buildSettings.THEME_NAME || 'Tovrin';

const startOwnEdition = (initialUrl?: string): SettledEdition => ({ themeName: ownThemeName(), initialUrl });

function startSwitched(config: WhiteLabelAppConfig, initialUrl?: string): SettledEdition {
  AppSwitchConfig.setWhiteLabelAppConfig(config);
  AppSwitchConfig.setAppSwitchStatus(true);
  return { themeName: config.THEME_NAME || ownThemeName(), initialUrl };
}
