import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { useKeyboardFrame } from '@/components/keyboard/useKeyboardFrame';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import {
  type ScrollReport,
  VerticalCarousel,
  type VerticalCarouselHandle,
} from '@/components/views/activities/carousel/VerticalCarousel';
import { RubricGradingModal } from '@/components/views/assignments/result/RubricGradingModal';
import type { Answers } from '@/components/views/assignments/useAnswers';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

import { AssignmentQuestionItem } from './AssignmentQuestionItem';
import { showsGradingCriteria } from './QuestionPage';

interface Props {
  answers: Answers;
  navigation: Navigator;
  /** The header doesn't float over the cards, which then keep no room for it. */
  isBelowHeader: boolean;
  onScroll: (report: ScrollReport) => void;
  onIndexChanged: (index: number) => void;
}

/** The questions, a card for each. The first one's grading criteria show before the learner begins. */
export function AssignmentParticipantView({
  answers,
  navigation,
  isBelowHeader,
  onScroll,
  onIndexChanged,
}: Props) {
  const { activityDetails } = answers;
  const questions = activityDetails.assignmentQuestions;
  const carousel = useRef<VerticalCarouselHandle>(null);
  const isTyping = !!useKeyboardFrame();
  const [rubricIndex, setRubricIndex] = useState(showsGradingCriteria(activityDetails, 0) ? 0 : undefined);

  function goTo(index: number) {
    Keyboard.dismiss();
    carousel.current?.scrollBy(index);
  }

  return (
    <>
      <VerticalCarousel
        ref={carousel}
        // A swipe must not carry off the field that the keyboard writes into.
        scrollEnabled={questions.length > 1 && !isTyping}
        hasSlimThumb
        headerOffset={isBelowHeader ? 0 : undefined}
        contentStyle={isBelowHeader && styles.belowHeader}
        onScroll={onScroll}
        onCardChanged={onIndexChanged}
      >
        {questions.map((question, index) => (
          <AssignmentQuestionItem
            key={index}
            page={{ answers, navigation, question, index }}
            onNavigateToNextQuestion={() => goTo(index + 1)}
            onViewGradingCriteria={() => setRubricIndex(index)}
          />
        ))}
      </VerticalCarousel>
      {rubricIndex !== undefined && (
        <RubricGradingModal
          questionId={questions[rubricIndex]!.questionId}
          title={stringTemplateParser(texts().activity.assignment.gradingCriteriaQuestion, {
            index: rubricIndex + 1,
          })}
          onClose={() => setRubricIndex(undefined)}
        />
      )}
    </>
  );
}

const styles = AppStyleSheet.create({
  belowHeader: { paddingTop: 0 },
});
