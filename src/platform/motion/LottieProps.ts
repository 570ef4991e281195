import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector animation in the Lottie format: frame rate, first and last frame, size, layers. */
export interface LottieSource {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: object[];
  layers: object[];
}

export interface LottieHandle {
  /** From the first frame to the last, unless told otherwise. */
  play(fromFrame?: number, toFrame?: number): void;
  pause(): void;
  /** Stops at the first frame. */
  reset(): void;
}

export interface LottieProps {
  ref?: Ref<LottieHandle>;
  source: LottieSource;
  autoPlay?: boolean;
  loop?: boolean;
  /** Stretches one round to so many milliseconds. */
  duration?: number;
  resizeMode?: 'contain' | 'cover';
  /** The end of an animation that doesn't loop. */
  onAnimationFinish?: () => void;
  /** Must give it a size. It takes no touches. */
  style?: StyleProp<ViewStyle>;
}

export const lengthOf = ({ ip, op, fr }: LottieSource) => ((op - ip) / fr) * 1000;

export const speedFor = (source: LottieSource, duration?: number) =>
  duration ? lengthOf(source) / duration : 1;
