import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import type { Journey } from '@/models/journey/Journey';
import { isRTL } from '@/platform/direction/direction';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { generateCertificate } from './generateCertificate';

/** For a completed journey, with its certificate where it has one. */
export function CongratulationCard({ journey: { journeyId, meta } }: { journey: Journey }) {
  const [isGenerating, setIsGenerating] = useState(false);
  const { adaptiveJourney, module } = texts();

  async function download() {
    setIsGenerating(true);
    await generateCertificate(journeyId);
    setIsGenerating(false);
  }

  return (
    <LinearGradient
      colors={Theme.CERTIFICATE_GRADIENT}
      start={{ x: isRTL() ? 1 : 0, y: 1 }}
      end={{ x: isRTL() ? 0 : 1, y: 0 }}
      style={styles.card}
    >
      <SvgImage source={IllustrationNames.downloadCertificate} width={81} height={60} />
      <View style={styles.words}>
        <AppText uppercase maxFontSizeMultiplier={1.2} type={TextType.BOLD} style={styles.text}>
          {adaptiveJourney.congratulationsText}
        </AppText>
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)} style={styles.text}>
          {adaptiveJourney.journeySuccessfullyCompleted}
        </AppText>
      </View>
      {!!meta.isCertificateAvailable && (
        <AppTouchable
          borderLessRipple
          aria-label={module.downloadCertificateText}
          aria-busy={isGenerating}
          style={CommonStyles.topBarButtonContainer}
          onPress={isGenerating ? undefined : () => void download()}
        >
          {isGenerating ? (
            <ActivityIndicator size="small" color={Theme.WHITE} />
          ) : (
            <Glyph name={AppImages.downloadSVG} color={Theme.WHITE} />
          )}
        </AppTouchable>
      )}
    </LinearGradient>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: {
    minHeight: 82,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingStart: 12,
    paddingEnd: 4,
    borderRadius: 6,
  },
  words: { flex: 1, gap: 2 },
  text: { color: Theme.BLACK },
});
