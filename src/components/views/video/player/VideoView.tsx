import { memo, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import type { InteractiveVideoModel } from '@/components/views/video/model/InteractiveVideoModel';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { VideoSurface } from '@/platform/video/VideoSurface';
import type { VideoSurfaceHandle, VideoSurfaceProps } from '@/platform/video/VideoSurfaceProps';
import { AppImages } from '@/theme/AppImages';

import { PROGRESS_INTERVAL_MS } from './Viewing';

interface Props extends Omit<VideoSurfaceProps, 'ref' | 'resizeMode' | 'muted'> {
  surfaceRef: Ref<VideoSurfaceHandle>;
  activityDetails: InteractiveVideoModel;
  showsPoster: boolean;
}

/** The media with an activity's settings, filling its parent. The player around it is drawn twice a second. */
export const VideoView = memo(function VideoView({
  surfaceRef,
  activityDetails,
  showsPoster,
  ...surface
}: Props) {
  const { isAudio, media } = activityDetails;
  const mayGoOn =
    PlatformUtils.isAndroid() && ApplicationConfiguration.enableBackgroundPlayOfNativeVideoActivity;

  return (
    <View style={StyleSheet.absoluteFill}>
      <VideoSurface
        {...surface}
        ref={surfaceRef}
        headers={media.headers}
        resizeMode="contain"
        muted={false}
        loadsAhead
        progressIntervalMs={PROGRESS_INTERVAL_MS}
        playsInBackground={isAudio || mayGoOn}
      />
      {/* Over the surface: without a picture, some players paint theirs black. */}
      {isAudio && (
        <Picture testID="audioBackground" source={AppImages.audioBackground} style={styles.cover} />
      )}
      {showsPoster && !!media.posterUrl && (
        <Picture testID="videoPoster" source={{ uri: media.posterUrl }} style={styles.cover} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  cover: { position: 'absolute', width: '100%', height: '100%' },
});
