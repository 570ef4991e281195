import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { Announcement } from '@/components/text/Announcement';
import { runTiming } from '@/components/views/activities/carousel/runTiming';
import { HEADER_HEIGHT } from '@/components/views/activities/chrome/ActivityHeader';
import { QuizActivityItem } from '@/components/views/quiz/question/QuizActivityItem';
import type { InteractiveVideoQuestion } from '@/components/views/video/model/InteractiveVideoQuestion';
import type { GivenAnswer } from '@/components/views/video/player/Viewing';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { RightAnswerView, WrongAnswerView } from './AnswerViews';

interface Props {
  interactiveQuestion: InteractiveVideoQuestion;
  isLandscape: boolean;
  submitAnswerRemotely: (answer: GivenAnswer) => void;
  reWatchClip: () => void;
  /** A stable function. */
  closeQuestion: () => void;
}

const RIGHT_ANSWER_SHOWN_MS = 3000;
const RISING_MS = 250;

/**
 * A question that covers the video until it is answered rightly. It is no modal: the header's way back
 * and Android's back button stay with the screen.
 */
export function VideoOverlayQuizQuestion({ interactiveQuestion, isLandscape, ...player }: Props) {
  const { submitAnswerRemotely, reWatchClip, closeQuestion } = player;
  const { questionObject } = interactiveQuestion;
  const [answer, setAnswer] = useState<number>();
  const [verdict, setVerdict] = useState<'right' | 'wrong'>();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [translateY] = useState(() => new Animated.Value(height));

  useEffect(() => runTiming(translateY, 0, RISING_MS, Easing.out(Easing.cubic)), [translateY]);

  useEffect(() => {
    if (verdict !== 'right') return;
    const timer = setTimeout(closeQuestion, RIGHT_ANSWER_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [verdict, closeQuestion]);

  function onSubmitQuiz() {
    if (answer === undefined) return;
    const isCorrect = questionObject.isCorrectAnswer(answer);
    setVerdict(isCorrect ? 'right' : 'wrong');
    submitAnswerRemotely({ answer, isCorrect });
  }

  function retake() {
    setAnswer(undefined);
    setVerdict(undefined);
  }

  const room = {
    paddingTop: top + HEADER_HEIGHT,
    paddingBottom: bottom,
    paddingHorizontal: Math.max(left, right),
  };
  return (
    <Animated.View
      testID="videoQuestion"
      style={[StyleSheet.absoluteFill, styles.sheet, { transform: [{ translateY }] }]}
    >
      <Announcement
        text={stringTemplateParser(texts().activity.quiz.questionNumber, { index: 1, total: 1 })}
      />
      <View style={[CommonStyles.flex, room]}>
        {verdict === 'right' && <RightAnswerView isLandscape={isLandscape} />}
        {verdict === 'wrong' && (
          <WrongAnswerView isLandscape={isLandscape} onReWatch={reWatchClip} onRetake={retake} />
        )}
        {!verdict && (
          <QuizActivityItem
            questionIdentifier={0}
            totalNoOfQuestions={1}
            questionObject={questionObject}
            participantMultiAnswers={{ answers: answer === undefined ? [] : [answer] }}
            selectionChange={(option) => setAnswer(option)}
            onSubmitQuiz={onSubmitQuiz}
          />
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ sheet: { backgroundColor: CurrentTheme.Theme.WHITE } });
