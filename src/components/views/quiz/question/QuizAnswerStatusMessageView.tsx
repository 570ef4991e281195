import { memo } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { ParticipantAnswerData } from '@/models/quiz/QuizQuestionAnswer';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { answerStatusText } from './optionRules';

interface Props {
  isRight: boolean;
  participantMultiAnswers: ParticipantAnswerData;
}

/** The verdict on a revealed answer. */
export const QuizAnswerStatusMessageView = memo(function QuizAnswerStatusMessageView(props: Props) {
  return (
    <View style={[styles.banner, { backgroundColor: props.isRight ? SUCCESS : ALERT }]}>
      <AppText aria-live="polite" type={TextType.SEMIBOLD} style={styles.text}>
        {answerStatusText(props.isRight, props.participantMultiAnswers.answers)}
      </AppText>
    </View>
  );
});

const { ALERT, SUCCESS, WHITE } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  // From edge to edge of the page: with margins it would be taken for a button.
  banner: { marginTop: 6, marginHorizontal: -16, paddingHorizontal: 16, paddingVertical: 10 },
  text: { textAlign: 'center', color: WHITE },
});
