import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { ActivityFooter } from '@/components/views/activities/chrome/ActivityFooter';
import { UnderHeader } from '@/components/views/activities/chrome/UnderHeader';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { QuizParticipantScoreReport } from './QuizParticipantScoreReport';
import { ReattemptButton } from './ReattemptButton';
import { getReAttemptButtonTitle, resultOffers, type SubmittedQuiz } from './resultRules';

interface Props extends SubmittedQuiz {
  /** For the activity's place in its module. */
  player: ActivityPlayerProps;
  quizId: number;
  isCompleted: boolean;
  canHideResults?: boolean;
  /** Opens the review. */
  onSelectView: () => void;
  onQuizReattempt: () => void;
  onGoBackToActivityList: () => void;
  onGoToNextActivity: () => void;
}

/** The way on, on a bar of its own: the report's buttons would show half beneath it. */
const FOOTER_ROOM = 68;

/** The page after a submission: the report, and the ways on from it. */
export function QuizParticipantSubmittedView(props: Props) {
  const { player, isCompleted } = props;
  const { quiz } = texts().activity;
  const { bottom } = useSafeAreaInsets();
  const { canReattempt, canReview, isToBeatScore } = resultOffers(props);
  const isOrdered = player.canAccessNextActivityWithRespectToRigidFlow;
  const showsFooter = isOrdered ? isCompleted : player.canShowFooterNavigation;

  return (
    <View style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <UnderHeader activityName={quiz.resultHeading} onBack={props.onGoBackToActivityList}>
        <QuizParticipantScoreReport
          questions={props.quizQuestionAnswers}
          quizSettings={props.quizSettings}
          quizId={props.quizId}
          hasUserPassed={props.hasUserPassed}
          canHideResults={props.canHideResults}
          bottomRoom={bottom + (showsFooter ? FOOTER_ROOM : 0)}
        >
          <View style={styles.buttons}>
            {canReview && (
              <AppButton
                buttonNeutral
                type={ButtonTypes.SUCCESS}
                title={quiz.reviewOneByOne}
                textType={TextType.BOLD}
                numberOfLines={2}
                onPress={() => props.onSelectView()}
              />
            )}
            {canReattempt && (
              <ReattemptButton
                title={getReAttemptButtonTitle(props, isToBeatScore)}
                isToBeatScore={isToBeatScore}
                onQuizReattempt={props.onQuizReattempt}
              />
            )}
          </View>
        </QuizParticipantScoreReport>
      </UnderHeader>
      <ActivityFooter
        show={showsFooter}
        isGoBackToListing={isOrdered ? !isCompleted : player.isNextActivityMandatory}
        currentActivityIndex={player.currentActivityIndex}
        totalNoOfActivities={player.totalNoOfActivities}
        containerStyle={[CommonStyles.bgColor, styles.footer, { paddingBottom: bottom + 10 }]}
        onNext={props.onGoToNextActivity}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  buttons: { gap: 12, marginTop: 4 },
  footer: {
    bottom: 0,
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopWidth: AppStyleSheet.hairlineWidth,
    borderTopColor: CurrentTheme.Theme.PALEGREY,
  },
});
