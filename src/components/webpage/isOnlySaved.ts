import { PlatformUtils } from '@/platform/device/PlatformUtils';

const NOT_ON_ANDROID = /\.(pdf|docx?|pptx?|xlsx?|csv|zip)$/i;
const NOT_ON_IOS = /\.zip$/i;

/**
 * Whether the web view would save what lies there in place of showing it. Android's then tells neither that it has
 * loaded nor that it has failed, so whoever opened it would wait for ever. A browser deals with it.
 */
export const isOnlySaved = (url: string) =>
  (PlatformUtils.isiOS() ? NOT_ON_IOS : NOT_ON_ANDROID).test(url.trim().replace(/[?#].*/s, ''));
