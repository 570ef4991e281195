import { Keyboard, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { APP_BUTTON_HEIGHT, CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { gradeText } from '@/components/views/assignments/result/gradeText';
import { navigateTo } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { QuestionPage } from './QuestionPage';

/** The foot of a page: on to the next, hand in, handed in, or what the evaluators said. */
export function QuestionAction({ page, onNext }: { page: QuestionPage; onNext: () => void }) {
  const { answers, question, index } = page;
  const { activityDetails, isSubmitting } = answers;

  if (activityDetails.isSubmitted())
    return question.hasThisQuestionGradedByEvaluators() ? <FeedbackButton page={page} /> : <SubmittedBadge />;

  function submit() {
    Keyboard.dismiss();
    answers.submit();
  }

  const isLast = index === activityDetails.assignmentQuestions.length - 1;
  const disabled = isLast ? !activityDetails.isAllResponseAdded() : isSubmitting;
  return (
    <AppButton
      buttonNeutral
      testID={isLast ? 'submitAssignment' : `nextQuestion-${index + 1}`}
      title={isLast ? texts().common.submit : texts().common.next}
      textType={TextType.BOLD}
      disabled={disabled}
      showSpinner={isLast && isSubmitting}
      spinnerColor={brand}
      containerStyle={[styles.button, styles.outlined, disabled && styles.dimmed]}
      textStyle={styles.outlinedText}
      onPress={isLast ? submit : onNext}
    />
  );
}

function FeedbackButton({ page: { answers, question, index, navigation } }: { page: QuestionPage }) {
  const { gradeReceived, questionId, feedbackAttachments, averageGrade } = question;
  const allowGrading = answers.activityDetails.isGradingAllowed();
  const maxPoint = answers.activityDetails.getMaxPointsForQuestion(index);
  const { viewYourGradings, viewComments } = texts().activity.assignment;

  const open = () =>
    navigateTo(navigation, 'AssignmentFeedbackView', {
      gradeReceived,
      questionId,
      maxPoint,
      feedbackAttachments,
      allowGrading,
    });

  return (
    <AppButton
      buttonNeutral
      testID={`viewFeedback-${index + 1}`}
      title={allowGrading ? `${viewYourGradings} ${gradeText(averageGrade, maxPoint)}` : viewComments}
      textType={TextType.SEMIBOLD}
      numberOfLines={2}
      containerStyle={styles.button}
      onPress={open}
    />
  );
}

function SubmittedBadge() {
  return (
    <View style={styles.submitted} testID="assignmentSubmitted">
      <View style={styles.badge}>
        <Glyph name={AppImages.tickSVG2} size={20} color={whiteIfVisibleOn(Theme.PRIMARYCOLOR)} />
      </View>
      <AppText type={TextType.SEMIBOLD} style={styles.submittedText}>
        {texts().activity.submittedYourResponse}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  // As wide as the text above it.
  button: { ...CommonStyles.readingColumn, maxWidth: READING_WIDTH - 32 },
  outlined: { borderWidth: 1, borderColor: brand, backgroundColor: Theme.TRANSPARENT },
  outlinedText: { color: brand },
  dimmed: { opacity: 0.4 },
  submitted: {
    minHeight: APP_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  badge: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  submittedText: { flexShrink: 1, color: Theme.TEXTCOLORFIVE },
});
