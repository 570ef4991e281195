import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { type LottieProps, speedFor } from './LottieProps';

/** Plays a vector animation. The player's code loads with the first one. */
export function Lottie({
  ref,
  source,
  autoPlay = false,
  loop = false,
  duration,
  resizeMode = 'contain',
  onAnimationFinish,
  style,
}: LottieProps) {
  const Player = (require('lottie-react-native') as typeof import('lottie-react-native')).default;
  const player = useRef<ComponentRef<typeof Player>>(null);

  useImperativeHandle(ref, () => ({
    play: (fromFrame = source.ip, toFrame = source.op) => player.current?.play(fromFrame, toFrame),
    pause: () => player.current?.pause(),
    reset: () => player.current?.reset(),
  }));

  return (
    <View aria-hidden style={[styles.frame, style]}>
      <Player
        ref={player}
        source={source}
        autoPlay={autoPlay}
        loop={loop}
        speed={speedFor(source, duration)}
        resizeMode={resizeMode}
        hardwareAccelerationAndroid
        onAnimationFinish={(isCancelled) => isCancelled || onAnimationFinish?.()}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { pointerEvents: 'none' } });
