import { useState } from 'react';

import { AUTO_QUALITY, type VideoQualityOption } from '@/components/video/videoQuality';
import { AppConfig } from '@/core/AppConfig';
import { FileUtils } from '@/core/FileUtils';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { isHlsAddress } from '@/platform/video/VideoSurfaceProps';

const LEAST_HEIGHT = 360;

/** A stream's qualities, once its media has loaded. Only Android's player can be held to one. */
export function useVideoQuality(uri: string, headers?: Record<string, string>) {
  const [streams, setStreams] = useState<VideoQualityOption[]>();
  const [selected, onChangeVideoQuality] = useState(AUTO_QUALITY);

  async function onLoadVideo() {
    if (!PlatformUtils.isAndroid() || !AppConfig.getOnlineStatus() || !isHlsAddress(uri)) return;
    setStreams(await FileUtils.getAvailableAdaptiveStreams(uri, headers).catch(() => []));
  }

  return {
    isOffered: !!streams && (streams.at(-1)?.value ?? LEAST_HEIGHT) >= LEAST_HEIGHT,
    options: [AUTO_QUALITY, ...(streams ?? [])],
    selected,
    onChangeVideoQuality,
    onLoadVideo,
  };
}

export type VideoQuality = ReturnType<typeof useVideoQuality>;
