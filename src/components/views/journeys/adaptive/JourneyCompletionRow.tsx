import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { LottieAnimations } from '@/components/motion/animations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { JourneyPathConnector } from '@/components/views/journeys/path/JourneyPathConnector';
import { texts } from '@/language/texts';
import { Lottie } from '@/platform/motion/Lottie';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Where the path arrives. */
export function JourneyCompletionRow() {
  const { congratulationsText, journeySuccessfullyCompleted } = texts().adaptiveJourney;
  return (
    <View style={CommonStyles.flexRow}>
      <JourneyPathConnector state="completed" />
      <View style={styles.content}>
        <View style={styles.box}>
          <AppText maxFontSizeMultiplier={1.2} type={TextType.MBOLD} style={styles.text}>
            {congratulationsText.toUpperCase()}
          </AppText>
          <AppText style={styles.text}>{journeySuccessfullyCompleted}</AppText>
        </View>
        <SvgImage source={IllustrationNames.badge} containerStyle={styles.badge} />
        <Lottie
          autoPlay
          loop
          duration={5000}
          resizeMode="cover"
          source={LottieAnimations.JourneyConfettiAnimation}
          style={styles.confetti}
        />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  content: { flex: 1, paddingTop: Layout.CERTIFICATE_MARGIN + 22 },
  box: {
    minHeight: Layout.CERTIFICATE_ROW_HEIGHT - Layout.CERTIFICATE_MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingTop: 32,
    paddingBottom: 16,
    borderRadius: 6,
    backgroundColor: Theme.ADAPTIVE_JOURNEY_CERTIFICATE,
  },
  text: { textAlign: 'center', color: Theme.WHITE },
  // Its middle lies on the box's upper edge.
  badge: { position: 'absolute', top: 23, alignSelf: 'center' },
  confetti: { position: 'absolute', bottom: 0, start: 0, width: '100%', height: Layout.SKILL_ROW_HEIGHT },
});
