import { memo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Explanation } from './Explanation';
import { FullScreenPicture } from './FullScreenPicture';
import { PageActionButton } from './PageActionButton';
import type { QuizActivityItemProps } from './QuizActivityItemProps';
import { QuizActivityQuestionItem } from './QuizActivityQuestionItem';
import { QuizAnswerStatusMessageView } from './QuizAnswerStatusMessageView';
import { QuizOptionItem } from './QuizOptionItem';

/** One question with its options and the step that follows. The choice is the caller's to keep. */
export const QuizActivityItem = memo(function QuizActivityItem(page: QuizActivityItemProps) {
  const { questionObject, participantMultiAnswers, isRevealing, canNavigateToNextQuestion = true } = page;
  const { questionMoreAnswersRevealing, questionHasMoreAnswers } = texts().activity.quiz;
  const hasMoreThanOneAnswer =
    !!page.multiSelectOptionEnabled && questionObject.getCorrectAnswers().length > 1;

  const [fullScreenImage, showFullScreenImage] = useState('');
  const changeAnswer = useLatestCallback((option: number) =>
    page.selectionChange(option, page.questionIdentifier),
  );

  // A verdict that arrives below the edge of a long question would go unseen.
  const list = useRef<ScrollView>(null);
  const wasVerdictShown = useRef(isRevealing);
  function showNewVerdict() {
    if (isRevealing && !wasVerdictShown.current) list.current?.scrollToEnd();
    wasVerdictShown.current = isRevealing;
  }

  return (
    <View style={page.fitsContent ? styles.fitting : CommonStyles.flex}>
      <ScrollView
        ref={list}
        bounces={false}
        nestedScrollEnabled={canNavigateToNextQuestion}
        contentContainerStyle={styles.content}
        onContentSizeChange={showNewVerdict}
      >
        <Heading {...page} />
        {hasMoreThanOneAnswer && (
          <AppText type={TextType.SSEMIBOLD} style={styles.note}>
            {isRevealing ? questionMoreAnswersRevealing : questionHasMoreAnswers}
          </AppText>
        )}
        <QuizActivityQuestionItem
          questionText={questionObject.question.itemText}
          onShowFullScreenImage={showFullScreenImage}
        />
        {questionObject.options.map((option, index) => (
          <QuizOptionItem
            key={option.tr_optionId ?? index}
            questionObject={questionObject}
            optionNo={index}
            isAnswer={participantMultiAnswers.answers.includes(index + 1)}
            isRevealing={isRevealing}
            isRevealCorrectnessOfOption={page.isRevealCorrectnessOfOption}
            isOneOfSeveral={hasMoreThanOneAnswer}
            changeAnswer={changeAnswer}
            showOptionImage={showFullScreenImage}
          />
        ))}
        {isRevealing && questionObject.options.length > 0 && (
          <QuizAnswerStatusMessageView
            isRight={!!page.isRight}
            participantMultiAnswers={participantMultiAnswers}
          />
        )}
        {isRevealing && page.shouldRevelExplanation && (
          <Explanation
            text={page.questionExplanationText ?? '{}'}
            onShowFullScreenImage={showFullScreenImage}
          />
        )}
      </ScrollView>
      <PageActionButton {...page} />
      {fullScreenImage !== '' && (
        <FullScreenPicture address={fullScreenImage} onClosed={() => showFullScreenImage('')} />
      )}
    </View>
  );
});

function Heading({ sectionName, onPressQuestionList, ...page }: QuizActivityItemProps) {
  const { questionNumber, questionList } = texts().activity.quiz;
  const position = { index: page.questionIdentifier + 1, total: page.totalNoOfQuestions };
  return (
    <>
      {!!sectionName?.trim() && (
        <AppText type={TextType.SSEMIBOLD} style={styles.section}>
          {sectionName}
        </AppText>
      )}
      <View style={styles.header}>
        <AppText role="heading" type={TextType.BOLD} style={styles.position}>
          {stringTemplateParser(questionNumber, position)}
        </AppText>
        {onPressQuestionList && !page.allowOnlyForwardNavigation && (
          <AppTouchable
            borderLessRipple
            aria-label={questionList}
            style={styles.listButton}
            onPress={() => onPressQuestionList()}
          >
            <Glyph name={AppImages.bulletList} size={18} color={Theme.TEXTCOLOR} directionSense />
          </AppTouchable>
        )}
      </View>
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  fitting: { flexShrink: 1 },
  content: { ...CommonStyles.readingColumn, paddingHorizontal: 16, paddingVertical: 12 },
  section: { marginTop: 8, textAlign: 'center', color: Theme.NEUTRALCOLOR },
  header: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 16,
    borderBottomWidth: 1,
    borderColor: Theme.BORDER6,
  },
  position: { flex: 1, color: Theme.GREY3 },
  listButton: { ...CommonStyles.topBarButtonContainer, alignItems: 'flex-end', paddingEnd: 4 },
  note: {
    alignSelf: 'flex-start',
    marginBottom: 12,
    paddingHorizontal: 8,
    paddingVertical: 4,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: Theme.VIEW_ANSWERS_TAG,
    color: Theme.VIEW_ANSWERS_TEXT,
  },
});
