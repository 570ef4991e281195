import { ScrollView, View } from 'react-native';

import { ChoiceButtons } from '@/components/dialogs/ChoiceButtons';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { quizDialog } from './quizDialog';

interface Props {
  ref: ModalRef;
  /** Meanwhile the learner can't close it. */
  isSavingQuiz: boolean;
  /** Their places, from 1. */
  unansweredQuestions: number[];
  onSubmit: () => void;
}

export function QuizSubmitConfirmationView({ ref, isSavingQuiz, unansweredQuestions, onSubmit }: Props) {
  const { activity, common } = texts();
  return (
    <ModalBox
      {...quizDialog}
      ref={ref}
      accessibilityLabel={activity.quiz.submitConfirmation}
      backButtonClose={!isSavingQuiz}
      backdropPressToClose={!isSavingQuiz}
    >
      <ScrollView contentContainerStyle={styles.body} bounces={false}>
        <SvgImage source={IllustrationNames.question} width={120} height={120} />
        <AppText type={TextType.SEMIBOLD} style={styles.message}>
          {unansweredText(unansweredQuestions) + activity.quiz.submitConfirmation}
        </AppText>
      </ScrollView>
      <View style={styles.foot}>
        <ChoiceButtons
          textType={TextType.SEMIBOLD}
          negative={{
            title: common.noText,
            disabled: isSavingQuiz,
            onPress: () => ref.current?.close(),
          }}
          positive={{
            title: isSavingQuiz ? activity.quiz.saving : common.yesText,
            disabled: isSavingQuiz,
            onPress: onSubmit,
          }}
        />
      </View>
    </ModalBox>
  );
}

function unansweredText(places: number[]) {
  if (places.length === 0) return '';
  const { unansweredQuestion, unansweredQuestions } = texts().activity.quiz;
  const list = places.join(', ');
  return stringTemplateParser(places.length === 1 ? unansweredQuestion : unansweredQuestions, {
    unansweredQuestion: list,
    unansweredQuestions: list,
  });
}

const styles = AppStyleSheet.create({
  body: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 8 },
  message: { textAlign: 'center', color: CurrentTheme.Theme.TEXTCOLORFOUR },
  foot: { padding: 16 },
});
