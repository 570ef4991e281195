import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, View } from 'react-native';

import { LottieAnimations } from '@/components/motion/animations';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { emptyFn } from '@/core/base/emptyFn';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { Lottie } from '@/platform/motion/Lottie';
import type { LottieHandle } from '@/platform/motion/LottieProps';
import { speech } from '@/platform/speech/speech';
import { type SpeechError, SpeechErrorCodes } from '@/platform/speech/SpeechRecognizer';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Neither ever rejects. */
export interface VoiceSearchHandle {
  start(): Promise<void>;
  stop(): Promise<void>;
}

interface Props {
  ref: Ref<VoiceSearchHandle>;
  onResults: (text: string) => void;
  onPartialResults: (text: string) => void;
  /** The view has given up. */
  onError: (error: SpeechError) => void;
}

const deservesSecondTry = ({ code }: SpeechError) =>
  code === SpeechErrorCodes.NOTHING_RECOGNIZED ||
  (code === SpeechErrorCodes.CLIENT && !PlatformUtils.isiOS());

/** The card that listens. Its owner starts it; it releases the microphone when it leaves. */
export function VoiceSearchView({ ref, ...handlers }: Props) {
  const latest = useLatestCallback(() => handlers);
  const waves = useRef<LottieHandle>(null);
  const isListening = useRef(false);

  useImperativeHandle(ref, () => ({
    start() {
      isListening.current = true;
      Keyboard.dismiss();
      return speech.start('en-GB').catch(emptyFn);
    },
    stop() {
      isListening.current = false;
      return speech.stop().catch(emptyFn);
    },
  }));

  useEffect(
    () =>
      speech.listen({
        onPartialResults: ([text = '']) => latest().onPartialResults(text),
        onResults: ([text = '']) => latest().onResults(text),
        onRecognized({ isError }) {
          waves.current?.reset();
          if (!isError) waves.current?.play();
        },
        onError(error) {
          // Being stopped in silence ends in an error too.
          if (!isListening.current) return;
          if (deservesSecondTry(error)) speech.start('en-US').catch(emptyFn);
          else latest().onError(error);
        },
      }),
    [latest],
  );

  return (
    <View style={[outlines.card, styles.card]}>
      <Lottie ref={waves} source={LottieAnimations.AudioRecord} loop duration={3000} style={styles.waves} />
      {/* Not announced: the microphone would take a screen reader's words for the search. */}
      <AppText style={styles.text}>{texts().explore.listeningText}</AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  card: { minHeight: 150, margin: 20, alignItems: 'center', justifyContent: 'center', gap: 12 },
  waves: { width: 100, height: 30 },
  text: { color: CurrentTheme.Theme.TEXTCOLORFIVE },
});
