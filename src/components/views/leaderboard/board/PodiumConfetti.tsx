import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { LottieAnimations } from '@/components/motion/animations';
import { Lottie } from '@/platform/motion/Lottie';
import type { LottieHandle } from '@/platform/motion/LottieProps';

const DURATION_MS = 5000;

/** Falls once when the learner comes onto the podium, or moves on it. */
export function PodiumConfetti({ rank }: { rank?: number | null }) {
  const confetti = useRef<LottieHandle>(null);
  useEffect(() => {
    if (!rank || rank > 3) return;
    confetti.current?.reset();
    confetti.current?.play();
  }, [rank]);

  return (
    <Lottie
      ref={confetti}
      source={LottieAnimations.ConfettiAnimation}
      duration={DURATION_MS}
      resizeMode="cover"
      style={StyleSheet.absoluteFill}
    />
  );
}
