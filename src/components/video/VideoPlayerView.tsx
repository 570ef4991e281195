import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppConfig } from '@/core/AppConfig';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { VideoSurface } from '@/platform/video/VideoSurface';
import { isHlsAddress, type VideoSurfaceHandle } from '@/platform/video/VideoSurfaceProps';

import { ProgressStrip } from './ProgressStrip';
import { QualityControl } from './QualityControl';
import { usePlayback } from './usePlayback';
import { VideoControls } from './VideoControls';
import { type VideoPlayerProps, VideoViewResizeModes } from './VideoPlayerProps';
import { AUTO_QUALITY } from './videoQuality';

export { VideoViewResizeModes };

/** A small video player that fills its parent. Another address is another video, from its beginning. */
export function VideoPlayerView(props: VideoPlayerProps) {
  return <Player key={props.url} {...props} />;
}

function Player({ ref, forwardRef, ...props }: VideoPlayerProps) {
  const { CONTAIN } = VideoViewResizeModes;
  const { url, resizeMode = CONTAIN, posterResizeMode = CONTAIN, hideProgressBar = true } = props;
  const surface = useRef<VideoSurfaceHandle>(null);
  const playback = usePlayback(props, surface);
  const [quality, setQuality] = useState(AUTO_QUALITY);
  const [canShowAdaptiveStreamingControls] = useState(
    () => PlatformUtils.isAndroid() && AppConfig.getOnlineStatus() && isHlsAddress(url),
  );

  useImperativeHandle(ref, () => ({ stopPlaying: playback.stop, seekToStart: playback.seekToStart }));
  useImperativeHandle(forwardRef, () => ({ seek: (seconds) => surface.current?.seek(seconds) }), []);

  return (
    <View style={styles.player}>
      <VideoSurface
        key={playback.attempt}
        ref={surface}
        uri={url}
        resizeMode={resizeMode}
        renditionHeight={quality.value}
        {...playback.surfaceProps}
      />
      {props.showPoster && !playback.hasStarted && (
        <Picture
          testID="videoPoster"
          source={props.poster}
          resizeMode={posterResizeMode}
          style={StyleSheet.absoluteFill}
        />
      )}
      <VideoControls player={props} playback={playback} />
      {playback.isPlaying && !hideProgressBar && !props.showOnlyView && (
        <ProgressStrip fraction={playback.fraction} />
      )}
      {canShowAdaptiveStreamingControls && !playback.hasFailed && (
        <QualityControl videoUrl={url} quality={quality} onChange={setQuality} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1, width: '100%', overflow: 'hidden' },
});
