import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { ModalScrollView } from '@/components/dialogs/ModalScrollView';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ActivityUtils } from '@/components/views/activities/ActivityUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { quizDialog } from './quizDialog';

interface Props {
  ref: ModalRef;
  quizQuestionAnswers: QuizQuestionAnswer[];
  /** Of the unanswered questions, only one that follows a handed-in answer can be reached. */
  isNavigationDisabledForUnAnswered: boolean;
  /** Called once the dialogue has gone. */
  onNavigateToSelectedQuestion: (index: number) => void;
}

/** Every question, answered or not; a tap goes to it. */
export function QuizDirectNavigationView({
  ref,
  quizQuestionAnswers: questions,
  isNavigationDisabledForUnAnswered,
  onNavigateToSelectedQuestion,
}: Props) {
  const { quiz } = texts().activity;
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const chosen = useRef<number>(undefined);
  const [answered, unanswered] = ActivityUtils.getAnsweredAndUnAnsweredQuestions(questions);
  const title = counted(quiz.totalQuestions, questions.length);

  function close(index?: number) {
    chosen.current = index;
    ref.current?.close();
  }

  function onClosed() {
    reset();
    if (chosen.current !== undefined) onNavigateToSelectedQuestion(chosen.current);
    chosen.current = undefined;
  }

  function renderRow({ item, index }: { item: QuizQuestionAnswer; index: number }) {
    const isDisabled =
      isNavigationDisabledForUnAnswered && !item.isAnswered() && !questions[index - 1]?.isAnswerSaved();
    const name = counted(quiz.unAnsweredQuestionCount, index + 1);
    return (
      <AppTouchable
        aria-label={item.isAnswered() ? name : counted(quiz.unansweredQuestion, index + 1).trim()}
        disabled={isDisabled}
        style={styles.row}
        onPress={() => close(index)}
      >
        <Marked isAnswered={item.isAnswered()} text={name} isDimmed={isDisabled} />
      </AppTouchable>
    );
  }

  return (
    <ModalBox {...quizDialog} ref={ref} accessibilityLabel={title} swipeToClose={isAtTop} onClosed={onClosed}>
      <View style={styles.head}>
        <AppText role="heading" type={TextType.MBOLD} style={styles.text}>
          {title}
        </AppText>
        <View style={styles.counts}>
          <Marked isAnswered text={counted(quiz.answeredCount, answered.length)} type={TextType.SSEMIBOLD} />
          <Marked
            isAnswered={false}
            text={counted(quiz.unAnsweredCount, unanswered.length)}
            type={TextType.SSEMIBOLD}
          />
        </View>
      </View>
      <FlatList
        {...scrollProps}
        data={questions}
        renderItem={renderRow}
        initialNumToRender={16}
        renderScrollComponent={(list) => <ModalScrollView {...list} />}
      />
      <AppTouchable style={styles.close} onPress={() => close()}>
        <AppText type={TextType.BOLD} style={styles.closeText}>
          {texts().common.closeText}
        </AppText>
      </AppTouchable>
    </ModalBox>
  );
}

interface MarkedProps {
  isAnswered: boolean;
  text: string;
  type?: TextType;
  isDimmed?: boolean;
}

function Marked({ isAnswered, text, type, isDimmed }: MarkedProps) {
  return (
    <View style={[styles.marked, isDimmed && styles.dimmed]}>
      <Glyph
        name={isAnswered ? AppImages.answeredIcon : AppImages.unAnsweredIcon}
        size={18}
        color={isAnswered ? Theme.ANSWERED_ICON : Theme.WARNING}
      />
      <AppText type={type} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const counted = (template: string, count: number) =>
  stringTemplateParser(template, { count, unansweredQuestion: count });

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  head: { gap: 8, padding: 16, borderBottomWidth: 1, borderColor: Theme.BORDER6 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  marked: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dimmed: { opacity: 0.4 },
  text: { flexShrink: 1, color: Theme.TEXTCOLORFOUR },
  row: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER6,
  },
  close: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: Theme.BORDER6,
    marginTop: -1,
  },
  closeText: { color: brandOn(Theme.WHITE) },
});
