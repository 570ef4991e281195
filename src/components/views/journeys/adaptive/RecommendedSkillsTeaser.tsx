import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { LottieAnimations } from '@/components/motion/animations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { JourneyPathConnector } from '@/components/views/journeys/path/JourneyPathConnector';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { Lottie } from '@/platform/motion/Lottie';
import type { LottieHandle } from '@/platform/motion/LottieProps';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { GradientButton } from './GradientButton';

const HEIGHT = Layout.SKILL_EXPLORE_SVG_HEIGHT;

/** At the end of the learner's items: there is more to learn. */
export const RecommendedSkillsTeaser = ({ onShow }: { onShow: () => void }) => (
  <View style={CommonStyles.flexRow}>
    <JourneyPathConnector markAt={HEIGHT / 2} stubAt={HEIGHT / 2} />
    <View style={styles.content}>
      <GradientButton
        title={texts().adaptiveJourney.recommendedSkills}
        style={styles.button}
        onPress={onShow}
      />
      {PlatformUtils.isiOS() ? <SvgImage source={IllustrationNames.journeyExploreSkillView} /> : <Compass />}
    </View>
  </View>
);

/** It rests while another screen lies over the journey. */
function Compass() {
  const animation = useRef<LottieHandle>(null);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) animation.current?.play();
    else animation.current?.pause();
  }, [isFocused]);
  return (
    <Lottie
      ref={animation}
      loop
      duration={10_000}
      source={LottieAnimations.ExploreSkillsAnimation}
      style={styles.picture}
    />
  );
}

const styles = AppStyleSheet.create({
  content: { flex: 1, alignItems: 'center', paddingTop: 22 },
  button: { alignSelf: 'flex-end' },
  picture: { width: HEIGHT, height: HEIGHT },
});
