import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { CardScrollView } from './cards/CardScrollView';
import { type FlashcardPage, isLocked } from './FlashcardPage';
import { scoreOf, type Tally } from './scoreOf';

interface Props {
  pages: FlashcardPage[];
  onGoTo: (index: number) => void;
}

/** The last card of a deck with questions: the result, or the way to a question that must be answered first. */
export function FlashcardQuizScorecardView({ pages, onGoTo }: Props) {
  const unanswered = pages.find(isLocked);
  const { completeQuizToProceed, goToUnansweredQuiz } = texts().activity.flashcard;

  return (
    <CardScrollView testID="scoreCard" style={styles.card} contentContainerStyle={styles.content}>
      {unanswered ? (
        <>
          <AppText type={TextType.MSEMIBOLD} style={styles.centred}>
            {completeQuizToProceed}
          </AppText>
          <AppButton
            buttonNeutral
            title={goToUnansweredQuiz}
            numberOfLines={2}
            onPress={() => onGoTo(unanswered.pageSequence - 1)}
          />
        </>
      ) : (
        <Result {...scoreOf(pages)} />
      )}
    </CardScrollView>
  );
}

function Result({ questions, right, wrong, total, hasScore, isGood }: ReturnType<typeof scoreOf>) {
  const { flashcard, quiz } = texts().activity;
  const drawing = isGood ? IllustrationNames.quizResultVIEW : IllustrationNames.quizFailVIEW;

  return (
    <>
      {isGood && <Picture source={AppImages.leaderboardTopUserBackgroundColor} style={styles.confetti} />}
      <AppText type={TextType.XLBOLD} role="heading" numberOfLines={1} style={styles.title}>
        {hasScore ? flashcard.scorecard.youScored : flashcard.scorecard.yourAnswers}
      </AppText>
      {hasScore && (
        <View style={styles.disc}>
          <AppText type={TextType.LBOLD} testID="totalScore" numberOfLines={1} style={styles.total}>
            {String(total)}
          </AppText>
        </View>
      )}
      <SvgImage source={drawing} width={190} height={190} />
      <AppText type={TextType.SEMIBOLD} style={styles.centred}>
        {quiz.yourResult}
      </AppText>
      <View style={styles.columns}>
        <Column isRight tally={right} {...{ questions, hasScore }} />
        <View style={styles.line} />
        <Column isRight={false} tally={wrong} {...{ questions, hasScore }} />
      </View>
    </>
  );
}

interface ColumnProps {
  isRight: boolean;
  tally: Tally;
  questions: number;
  hasScore: boolean;
}

function Column({ isRight, tally, questions, hasScore }: ColumnProps) {
  const { flashcard, quiz } = texts().activity;
  return (
    <View style={styles.column}>
      <View style={styles.figure}>
        <Glyph
          name={isRight ? AppImages.correctSVG2 : AppImages.wrongSVG2}
          color={isRight ? Theme.SUCCESS : Theme.ALERT}
          accessibilityLabel={isRight ? quiz.correct : quiz.wrong}
        />
        <AppText type={TextType.BOLD} style={styles.number}>{`${tally.count} / ${questions}`}</AppText>
      </View>
      {hasScore && (
        <View style={styles.points}>
          <AppText type={TextType.BOLD} style={styles.number}>
            {String(tally.points)}
          </AppText>
          <AppText>{flashcard.scorecard.points}</AppText>
        </View>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { backgroundColor: Theme.WHITE },
  content: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  centred: { textAlign: 'center' },
  // Whole: a picture that is cut shows its edge.
  confetti: { position: 'absolute', top: 0, start: 0, end: 0, aspectRatio: 1.8 },
  title: { color: Theme.TEXTCOLORFIVE },
  disc: {
    minWidth: 80,
    height: 80,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  total: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR), writingDirection: 'ltr' },
  columns: { flexDirection: 'row', gap: 8 },
  column: { minWidth: 105, flexShrink: 1, alignItems: 'center', gap: 4 },
  line: { width: 1, backgroundColor: Theme.BORDER },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  points: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
  number: { writingDirection: 'ltr' },
});
