import { ScrollView, View } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Congratulates the learner on a completed journey and its points. Only the cross closes it. */
export function JourneyCompletionPointsModal({
  ref,
  journey: { journeyName, points },
  onClose,
}: DeclaredPieces['JourneyCompletionPointsModal']) {
  const { common, ojt } = texts();
  return (
    <AppModal
      ref={ref}
      backdropColor={Theme.BLACK}
      accessibilityLabel={ojt.congratulationsText}
      style={styles.box}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <AppText
          role="heading"
          maxFontSizeMultiplier={1.3}
          type={TextType.LBOLD}
          style={[styles.strong, styles.title]}
        >
          {ojt.congratulationsText}
        </AppText>
        <View accessible style={styles.points}>
          <SvgImage source={IllustrationNames.points} containerStyle={styles.drawing} />
          <AppText maxFontSizeMultiplier={1.3} type={TextType.XXXLBOLD} style={styles.onDrawing}>
            {`+${points}`}
          </AppText>
          <AppText maxFontSizeMultiplier={1.3} type={TextType.SEMIBOLD} style={styles.onDrawing}>
            {points > 1 ? common.point_n : common.point}
          </AppText>
        </View>
        <View style={styles.foot}>
          <AppText style={styles.muted}>{ojt.youHaveSuccessfullyCompleted}</AppText>
          <AppText testID="name" type={TextType.MBOLD} style={styles.strong}>
            {`"${journeyName}"`}
          </AppText>
        </View>
      </ScrollView>
      <CloseButton size={15} color={Theme.BLACK} style={styles.close} onPress={onClose} />
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

/** The drawing has one size. */
const DRAWING = 235;

const styles = AppStyleSheet.create({
  box: {
    width: '80%',
    minWidth: 288,
    maxWidth: 400,
    maxHeight: '90%',
    borderRadius: 12,
    backgroundColor: Theme.WHITE,
  },
  content: { alignItems: 'center', gap: 24, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 40 },
  // Clear of the cross on both sides.
  title: { marginHorizontal: 24 },
  strong: { textAlign: 'center', color: Theme.BLACK },
  muted: { textAlign: 'center', color: Theme.NEUTRALCOLOR },
  points: { width: DRAWING, height: DRAWING, alignItems: 'center', justifyContent: 'center' },
  drawing: { position: 'absolute' },
  onDrawing: { textAlign: 'center', color: Theme.WHITE },
  foot: { gap: 4 },
  close: { position: 'absolute', top: 4, end: 4 },
});
