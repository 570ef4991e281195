import { appSwitch, buildSettings, editionSetting } from '@/core/state/buildSettings';
import { session } from '@/core/state/session';
import type { AuthUrlResponse } from '@/core/user/AuthResponse';

import { baseUrl, modularMonolithUrl } from './modularRouting';

export const isSwitchFromWhiteLabelApp = () => appSwitch.isSwitched;

/** An app for one organisation, which knows its addresses without asking. */
export const isSpecific = () => appSwitch.isSwitched || buildSettings.ISSPECIFIC === 'true';

/** An app for one organisation takes its own addresses, whatever the answer says. */
export function setApiUrl(answer?: AuthUrlResponse | null) {
  const addresses = isSpecific() ? editionAddresses() : answer;
  session.serverUrl = addresses?.apiUrl ?? '';
  session.webUrl = addresses?.webUrl ?? '';
  session.calmoriaUrl = addresses?.calmoriaUrl ?? '';
  session.calmoriaWebUrl = addresses?.calmoriaWebUrl ?? '';
}

const editionAddresses = (): AuthUrlResponse => ({
  apiUrl: editionSetting('SERVER'),
  webUrl: editionSetting('WEBURL'),
  calmoriaUrl: editionSetting('CALMORIAURL'),
  calmoriaWebUrl: editionSetting('CALMORIAWEBURL'),
});

/** The address of a path of the organisation's API, on whichever of its two applications serves it. */
export const getApiUrl = (path: string) => baseUrl(session.serverUrl, path);

/** For paths that only the modular application has ever served. */
export const getModularMonolithApiUrl = (path: string) => modularMonolithUrl(session.serverUrl) + path;

export const getServerUrl = () => session.serverUrl;
export const getWebUrl = () => session.webUrl;
export const getLiveApiUrl = (path: string) => session.calmoriaUrl + path;
export const getCalmoriaWebUrl = () => session.calmoriaWebUrl;
