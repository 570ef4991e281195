import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { shownDate } from '@/components/views/evaluations/shownDate';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import { AssessmentState } from '@/models/codes/skillCodes';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import type { EvaluationDetail } from '@/models/evaluation/myEvaluations';
import { AppImages } from '@/theme/AppImages';
import { brandOn, quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { EvaluateeFaces } from './EvaluateeFaces';

interface Props {
  evaluation: EvaluationDetail;
  onOpen: (evaluation: EvaluationDetail) => void;
}

/** Feedback to give, or given. Only its button opens it. */
export const FeedbackCard = memo(function FeedbackCard({ evaluation, onOpen }: Props) {
  const { common, peopleEvaluation } = texts();
  const { evaluationCategory, evaluationEndDate, evaluationStatus, completedStatus } = evaluation;
  const barColor = EvaluationHelper.getEvaluationCategoryIconColor(
    evaluationCategory,
    EvaluationTypes.FEEDBACK_360_DEGREE,
  );
  const dueDate = shownDate(evaluationEndDate, 'MMM Do, YYYY');

  return (
    <View style={[outlines.card, styles.card]}>
      <View style={[styles.bar, { backgroundColor: barColor }]} />
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(1)}>
        {evaluation.evaluationName}
      </AppText>
      <View style={styles.line}>
        <EvaluateeFaces people={evaluation.evaluateeDetails ?? []} />
        <AppText type={TextType.SNORMAL} style={evaluationEndDate ? styles.due : styles.noDue}>
          {evaluationEndDate
            ? stringTemplateParser(peopleEvaluation.dueWithDate, { dueDate })
            : peopleEvaluation.noDueDate}
        </AppText>
      </View>
      <View style={styles.line}>
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(1)} style={styles.run}>
          {evaluation.evaluationRunName}
        </AppText>
        {evaluationStatus === AssessmentState.COMPLETED ? (
          <AppText type={TextType.SEMIBOLD} style={styles.completed}>
            {common.completedText}
          </AppText>
        ) : (
          <AppButton
            buttonNeutral
            isRightSidedIcon
            fontIcon
            directionSense
            title={(completedStatus ?? 0) > 0 ? common.continueText : common.startNow}
            image={AppImages.rightArrowSVG}
            size={14}
            tintColor={actionColor}
            textStyle={styles.action}
            containerStyle={styles.button}
            onPress={() => onOpen(evaluation)}
          />
        )}
      </View>
    </View>
  );
});

const { Theme } = CurrentTheme;
const actionColor = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  card: { marginVertical: 6, gap: 8, padding: 16, paddingBottom: 8, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, bottom: 0, start: 0, width: 4 },
  line: {
    minHeight: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  due: { flexShrink: 1, textAlign: 'right' },
  noDue: { flexShrink: 1, textAlign: 'right', color: Theme.GREY13 },
  run: { flex: 1, color: quietOn(Theme.WHITE) },
  completed: { color: Theme.SUCCESS },
  button: {
    paddingHorizontal: 0,
    backgroundColor: Theme.TRANSPARENT,
  },
  action: { color: actionColor },
});
