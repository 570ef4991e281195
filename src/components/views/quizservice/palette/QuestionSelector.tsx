import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { APP_BUTTON_SECONDARY_BORDER_RADIUS, CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { QuizBottomSheet } from '@/components/views/quizservice/look/QuizBottomSheet';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { RippleTouchable } from '@/components/views/quizservice/look/RippleTouchable';
import { TurningArrow } from '@/components/views/quizservice/look/TurningArrow';
import { useQuizState } from '@/components/views/quizservice/store/QuizStoreProvider';
import { texts } from '@/language/texts';

import { QuestionPalette } from './QuestionPalette';

/** The row above the cards: the section's title, and the learner's place, which opens the palette. */
export function QuestionSelector() {
  const { sections, questions, activeSectionTitle, activeQuestionIndex } = useQuizState(
    (state) => state.questionViewState,
  );
  const sheet = useRef<ModalHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const title = texts().activity.question_n;

  function open() {
    setIsOpen(true);
    sheet.current?.open();
  }

  return (
    <View style={[CommonStyles.readingColumn, styles.row]}>
      {sections.length > 1 && (
        <QuizText type={TextType.SEMIBOLD} numberOfLines={2} style={CommonStyles.flex}>
          {activeSectionTitle}
        </QuizText>
      )}
      <RippleTouchable
        uniqueKey="palette"
        aria-expanded={isOpen}
        containerStyle={styles.pill}
        touchableStyle={styles.inPill}
        onPress={open}
      >
        <QuizText type={TextType.SSEMIBOLD}>
          {`${texts().quizRevamp.question} ${activeQuestionIndex + 1}/${questions.length}`}
        </QuizText>
        <TurningArrow isOpen={isOpen} />
      </RippleTouchable>
      <QuizBottomSheet
        ref={sheet}
        title={title}
        header={
          <QuizText role="heading" type={TextType.MSEMIBOLD}>
            {title}
          </QuizText>
        }
        onClose={() => setIsOpen(false)}
      >
        <QuestionPalette onCloseBottomSheet={() => sheet.current?.close()} />
      </QuizBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  pill: { borderRadius: APP_BUTTON_SECONDARY_BORDER_RADIUS },
  inPill: { gap: 8, paddingStart: 16, paddingEnd: 12 },
});
