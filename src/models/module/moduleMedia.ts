import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { BlobPaths } from '@/core/config/assetStore';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** For modules without a picture of their own. */
export const PosterImages = {
  SELF_PACED: `${BlobPaths.basePath}/Images/SelfpacedModulePoster.jpg`,
  CLASS_ROOM: `${BlobPaths.basePath}/Images/ClassroomModulePoster.jpg`,
  LIVE_MODULE: `${BlobPaths.basePath}/Images/LiveModulePoster.jpg`,
  MOOC_MODULE: `${BlobPaths.basePath}/Images/MoocModulePoster.png`,
} as const;

/** How many videos a theme has for completed activities; they take turns. */
export const ACTIVITY_VIDEO_COUNT = 5;

export function getThemeVideoUrl(theme: number, video: 'welcome' | 'complete' | number) {
  const folder = PlatformUtils.isiOS() ? `ios/${theme}` : theme;
  return `${ApplicationConfiguration.getThemeBaseUrl}/${folder}/${video}.mp4`;
}
