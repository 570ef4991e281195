import { AppConfig } from '@/core/AppConfig';
import { isSecure, isWebLink } from '@/core/config/linkHosts';

/** For a page that has failed to load. Some sites have nothing at https, and only a browser may load them without. */
export const isPlainOnly = (url: string) =>
  isWebLink(url) && !isSecure(url.trim()) && AppConfig.getOnlineStatus();
