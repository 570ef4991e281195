import type { AnimationItem, LottiePlayer } from 'lottie-web';
import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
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
  const canvas = useRef<View>(null);
  const player = useRef<AnimationItem>(null);
  const finish = useEffectEvent(() => onAnimationFinish?.());
  const speed = speedFor(source, duration);
  const currentSpeed = useEffectEvent(() => speed);

  useLayoutEffect(() => {
    const lottie = require('lottie-web/build/player/lottie_light') as LottiePlayer;
    const animation = lottie.loadAnimation({
      container: canvas.current as unknown as Element,
      // A copy: the player writes into what it is given.
      animationData: JSON.parse(JSON.stringify(source)),
      autoplay: autoPlay,
      loop,
      rendererSettings: { preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet' },
    });
    animation.setSpeed(currentSpeed());
    animation.addEventListener('complete', () => finish());
    player.current = animation;
    return () => animation.destroy();
  }, [source, autoPlay, loop, resizeMode]);

  useLayoutEffect(() => player.current?.setSpeed(speed), [speed]);

  useImperativeHandle(ref, () => ({
    play: (fromFrame = source.ip, toFrame = source.op) =>
      player.current?.playSegments([fromFrame, toFrame], true),
    pause: () => player.current?.pause(),
    reset: () => player.current?.stop(),
  }));

  return (
    <View aria-hidden style={[styles.frame, style]}>
      <View ref={canvas} style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { pointerEvents: 'none' } });
