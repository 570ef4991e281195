// In the browser expo-video builds on a global that this sets up, but doesn't import it itself.
import 'expo-modules-core';

import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import {
  type ComponentProps,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { AppState, StyleSheet } from 'react-native';

import { openVideoFeed } from './openVideoFeed';
import type { VideoFeed, VideoSurfaceProps } from './VideoSurfaceProps';

const PROGRESS_INTERVAL_S = 0.25;
/** A player also halts for a moment when it seeks, runs out of data or ends. */
const INTERRUPTION_MS = 300;

/** A video without any controls, filling its parent. It rests while the app isn't in front. */
export function VideoSurface({
  ref,
  uri,
  resizeMode,
  paused,
  muted,
  renditionHeight,
  ...owner
}: VideoSurfaceProps) {
  const player = useVideoPlayer(null, (created) => {
    created.timeUpdateEventInterval = PROGRESS_INTERVAL_S;
  });
  const view = useRef(null);
  const feed = useRef<VideoFeed>(null);
  const [isLoaded, setIsLoaded] = useState(false);
  const shouldPlay = useIsAppActive() && isLoaded && !paused;

  const onLoadStart = useEffectEvent(() => owner.onLoadStart?.({ uri }));
  const onError = useEffectEvent((error: Error) => owner.onError?.(error));
  const onInterrupted = useEffectEvent(() => owner.onInterrupted?.());

  useImperativeHandle(ref, () => ({ seek: (currentTime) => Object.assign(player, { currentTime }) }), [
    player,
  ]);

  useEffect(() => {
    onLoadStart();
    const opened = openVideoFeed(player, view.current, uri, (error) => onError(error));
    feed.current = opened;
    return () => opened.close();
  }, [player, uri]);

  useEffect(() => feed.current?.setRenditionHeight(renditionHeight), [renditionHeight]);

  useEffect(() => {
    Object.assign(player, { muted });
    if (!shouldPlay) return player.pause();
    feed.current?.play().then((isAllowed) => isAllowed || onInterrupted());
    return watchForHalt(player, () => onInterrupted());
  }, [player, shouldPlay, muted]);

  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') owner.onError?.(new Error(error?.message));
    if (status !== 'readyToPlay' || isLoaded) return;
    setIsLoaded(true);
    owner.onLoad?.({ duration: player.duration });
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (shouldPlay) owner.onProgress?.({ currentTime });
  });
  useEventListener(player, 'playToEnd', () => {
    // To Android a player that has nothing to play yet has ended too.
    if (!isLoaded) return;
    // Else a seek from `onEnd` would start it again.
    player.pause();
    owner.onEnd?.();
  });

  return (
    <VideoView
      ref={view}
      // The library's types for the browser name a class of their own.
      player={player as ComponentProps<typeof VideoView>['player']}
      contentFit={resizeMode === 'stretch' ? 'fill' : resizeMode}
      nativeControls={false}
      playsInline
      allowsVideoFrameAnalysis={false}
      // Android's default surface ignores round corners and animations.
      surfaceType="textureView"
      style={styles.video}
    />
  );
}

function watchForHalt(player: VideoPlayer, onHalt: () => void) {
  let check: ReturnType<typeof setTimeout> | undefined;
  const subscription = player.addListener('playingChange', ({ isPlaying }) => {
    clearTimeout(check);
    if (!isPlaying) check = setTimeout(() => player.status === 'readyToPlay' && onHalt(), INTERRUPTION_MS);
  });
  return () => {
    clearTimeout(check);
    subscription.remove();
  };
}

function onAppStateChange(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

const useIsAppActive = () =>
  useSyncExternalStore(
    onAppStateChange,
    () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive',
  );

const styles = StyleSheet.create({
  video: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
});
