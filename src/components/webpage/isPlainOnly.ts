import { AppConfig } from '@/core/AppConfig';
import { securedAddress } from '@/core/config/linkHosts';

/** For a page that has failed to load. Some sites have nothing at https, and only a browser may load them without. */
export const isPlainOnly = (url: string) => securedAddress(url) !== url && AppConfig.getOnlineStatus();
