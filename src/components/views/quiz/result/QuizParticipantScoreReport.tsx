import { type ReactNode, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import { QuizScoreBreakdown } from '@/models/quiz/QuizScoreBreakdown';
import type { QuizSettings } from '@/models/quiz/QuizSettings';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { IdentityResult } from './IdentityResult';
import { MarkingSchemeTable } from './MarkingSchemeTable';
import { ReportSection } from './ReportSection';
import { reportStyles } from './reportStyles';
import { ResultCounts } from './ResultCounts';
import { ScoreBreakup } from './ScoreBreakup';
import { ScoreHeadline } from './ScoreHeadline';

interface Props {
  questions: QuizQuestionAnswer[];
  quizSettings: QuizSettings;
  quizId: number;
  hasUserPassed: boolean;
  canHideResults?: boolean;
  /** What floats over the report's end. */
  bottomRoom: number;
  /** The buttons at its end. A quiz without points has none. */
  children?: ReactNode;
}

const GAP = 12;

export function QuizParticipantScoreReport(props: Props) {
  const { questions, quizSettings, canHideResults, bottomRoom } = props;
  const { quiz } = texts().activity;
  const list = useRef<ScrollView>(null);
  const bringToTop = (top: number) => list.current?.scrollTo({ y: top - GAP });
  const score = new QuizScoreBreakdown(questions, quizSettings);
  const isSurvey = score.totalScore === 0;
  const identity = quizSettings.isProctoredQuizEnabled() && <IdentityResult quizId={props.quizId} />;

  return (
    <ScrollView
      ref={list}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.column, { paddingBottom: bottomRoom + 16 }]}
    >
      {isSurvey ? (
        <Thanks text={quiz.quizAsSurvey}>
          <SvgImage source={IllustrationNames.quizResultVIEW} width={190} height={190} />
        </Thanks>
      ) : canHideResults ? (
        <>
          {identity}
          <Thanks text={quiz.AssessmentCompletedText}>
            <Glyph name={AppImages.correctSVG} size={80} color={CurrentTheme.Theme.SUCCESS} />
          </Thanks>
        </>
      ) : (
        <>
          <ScoreHeadline
            percentage={score.getPercentage()}
            hasUserPassed={props.hasUserPassed}
            hasPassMark={quizSettings.passCriteria !== ''}
          />
          <ResultCounts score={score} total={questions.length} />
          {identity}
          <ReportSection title={quiz.markingScheme} onOpened={bringToTop}>
            <MarkingSchemeTable markingScheme={quizSettings.markingScheme} />
          </ReportSection>
          <ReportSection title={quiz.scoreBreakup} onOpened={bringToTop}>
            <ScoreBreakup questions={questions} quizSettings={quizSettings} />
          </ReportSection>
        </>
      )}
      {!isSurvey && props.children}
    </ScrollView>
  );
}

function Thanks({ text, children }: { text: string; children: ReactNode }) {
  return (
    <View style={styles.thanks}>
      {children}
      <AppText role="heading" type={TextType.MBOLD} style={[reportStyles.heading, reportStyles.centred]}>
        {text}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  column: { ...CommonStyles.readingColumn, flexGrow: 1, gap: GAP, padding: 16 },
  thanks: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
});
