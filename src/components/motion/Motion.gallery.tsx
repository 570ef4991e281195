/*
 * Shows the loaders, the view animations and the vector animations in the gallery. The loops run
 * by themselves, while the view animations and the splash play again when pressed, each in its own
 * way: `Replayable` mounts a new view, `Splash` calls its player. The vector sources come from
 * getters that hand back the same object at every read, so a redraw doesn't start a loop anew.
 */
import { useRef, useState } from 'react';
import { Image, View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Lottie } from '@/platform/motion/Lottie';
import type { LottieHandle } from '@/platform/motion/LottieProps';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LottieAnimations } from './animations';
import { AppLoader } from './AppLoader';
import { AppView } from './AppView';
import { GifAssets } from './GifAssets';
import type { AnimationName } from './viewAnimations';

// prettier-ignore
const VIEW_ANIMATIONS: AnimationName[] = [
  'pulse', 'fadeIn', 'fadeInUp', 'slideInUp', 'flipInX', 'flash', 'shake', 'bounceIn', 'swing',
];

/**
 * `as const` keeps the names literal, so that they can index `LottieAnimations` and a misspelt one
 * fails to compile. The splash isn't among them, because it has a specimen of its own and doesn't
 * loop.
 */
const LOOPS = [
  'AudioRecord',
  'RecordAnimation',
  'LocationAnimation',
  'ExploreSkillsAnimation',
  'ConfettiAnimation',
  'JourneyConfettiAnimation',
  'OtpVerificationSuccessAnimation',
] as const;

/**
 * `Object.entries` reads the getters of `GifAssets`, so a picture added there turns up here by
 * itself, whereas `VIEW_ANIMATIONS` and `LOOPS` are kept by hand.
 */
export function MotionGallery() {
  return (
    <>
      <Specimen title="Loaders" layout="row">
        <AppLoader size="small" />
        <AppLoader />
        <AppLoader text="Loading Activities" />
      </Specimen>

      <Specimen title="View animations: press to play again" layout="row">
        {VIEW_ANIMATIONS.map((name) => (
          <Replayable key={name} name={name} />
        ))}
      </Specimen>

      <Specimen title="Vector animations" layout="row">
        {LOOPS.map((name) => (
          <View key={name} style={styles.tile}>
            <Lottie source={LottieAnimations[name]} autoPlay loop style={styles.loop} />
            <AppText type={TextType.XSNORMAL} numberOfLines={1}>
              {name.replace('Animation', '')}
            </AppText>
          </View>
        ))}
      </Specimen>

      <Specimen title="Moving pictures" layout="row">
        {Object.entries(GifAssets).map(([name, source]) => (
          <View key={name} style={styles.tile}>
            <Lottie source={source} autoPlay loop style={styles.loop} />
            <AppText type={TextType.XSNORMAL} numberOfLines={1}>
              {name}
            </AppText>
          </View>
        ))}
      </Specimen>

      <Specimen title="The splash, over its picture: press to play again" layout="row">
        <Splash />
      </Specimen>
    </>
  );
}

/**
 * The count is the `key`: when a press takes it from 0 to 1, React drops the old view and mounts
 * one that plays from its start. The count lives outside the keyed view and so survives.
 */
function Replayable({ name }: { name: AnimationName }) {
  const [round, setRound] = useState(0);
  return (
    <AppTouchable noFeedback onPress={() => setRound(round + 1)}>
      <AppView key={round} animate animation={name} style={styles.chip}>
        <AppText type={TextType.SSEMIBOLD}>{name}</AppText>
      </AppView>
    </AppTouchable>
  );
}

function Splash() {
  // Null until the player has mounted, hence the `?.` at the press.
  const player = useRef<LottieHandle>(null);
  // Picture and player both take `styles.phone`, and `styles.over` lifts the player out of the
  // layout, so that it covers the picture instead of following it.
  return (
    <AppTouchable noFeedback aria-label="Splash" onPress={() => player.current?.play()}>
      <Image source={AppImages.LoginSplashAnimated} style={styles.phone} />
      <Lottie
        ref={player}
        source={LottieAnimations.LoginAnimationSplash}
        autoPlay
        resizeMode="cover"
        style={[styles.phone, styles.over]}
      />
    </AppTouchable>
  );
}

/**
 * Read once, when the module loads, so the styles keep the colours of that moment.
 */
const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  chip: {
    width: 100,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Theme.GREY2,
  },
  tile: {
    width: 156,
    padding: 8,
    gap: 4,
    alignItems: 'center',
    borderRadius: 5,
    borderWidth: 1,
    borderColor: Theme.BORDER2,
    backgroundColor: Theme.WHITE,
  },
  loop: { width: 140, height: 120 },
  phone: { width: 195, height: 422, borderRadius: 12, overflow: 'hidden' },
  over: { position: 'absolute' },
});
