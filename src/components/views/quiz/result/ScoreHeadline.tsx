import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { Arc } from '@/components/progress/Arc';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { reportStyles } from './reportStyles';
import { signedNumber } from './resultRules';

interface Props {
  percentage: number;
  hasUserPassed: boolean;
  hasPassMark: boolean;
}

const RING = 104;
const JOINT = '\u00a0';
/** The joints hold the words together: larger, a long one would be broken in the middle. */
const HEADLINE_FONT_SCALE = 1.4;

/** The score stands beside the drawing, so that the counts below show without scrolling. */
export function ScoreHeadline({ percentage, hasUserPassed, hasPassMark }: Props) {
  const { quiz } = texts().activity;
  const color = visibleOn(Theme.BACKGROUNDCOLOR, hasUserPassed ? Theme.SUCCESS : Theme.ALERT);

  return (
    <View style={styles.headline}>
      {hasPassMark && (
        <AppText
          role="heading"
          type={TextType.XLBOLD}
          maxFontSizeMultiplier={HEADLINE_FONT_SCALE}
          style={[reportStyles.heading, reportStyles.centred]}
        >
          {quiz.you + JOINT}
          <AppText
            type={TextType.XLBOLD}
            maxFontSizeMultiplier={HEADLINE_FONT_SCALE}
            trimSpaces={false}
            style={{ color }}
          >
            {(hasUserPassed ? quiz.passed : quiz.failed) + JOINT}
          </AppText>
          {quiz.theQuiz + JOINT}
        </AppText>
      )}
      <View style={styles.row}>
        <View style={styles.score}>
          <AppText type={TextType.SEMIBOLD} style={[reportStyles.muted, reportStyles.centred]}>
            {quiz.youScored}
          </AppText>
          <View>
            <Arc
              size={RING}
              ringWidth={8}
              fraction={Math.min(1, Math.max(0, percentage / 100))}
              filledColor={color}
              unfilledColor={Theme.GREY5}
            />
            <View style={styles.figure}>
              <AppText type={TextType.XXXLBOLD} maxFontSizeMultiplier={1.1} style={reportStyles.heading}>
                {`${signedNumber(percentage)}%`}
              </AppText>
            </View>
          </View>
        </View>
        <SvgImage
          source={hasUserPassed ? IllustrationNames.quizResultVIEW : IllustrationNames.quizFailVIEW}
          width={190}
          height={190}
        />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  headline: { gap: 8, paddingTop: 8 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 12,
  },
  score: { width: 124, alignItems: 'center', gap: 8 },
  figure: { ...CommonStyles.webViewLoaderStyle, alignItems: 'center', justifyContent: 'center' },
});
