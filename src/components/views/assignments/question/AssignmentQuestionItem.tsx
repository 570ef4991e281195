import { useState } from 'react';
import { View } from 'react-native';

import { FormScrollView } from '@/components/keyboard/FormScrollView';
import { RichTextView } from '@/components/RichTextView/RichTextView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AssignmentFiles } from '@/components/views/assignments/AssignmentFiles';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { GradingStrip } from './GradingStrip';
import { QuestionAction } from './QuestionAction';
import { type QuestionPage, showsGradingCriteria } from './QuestionPage';
import { ResponseSection } from './ResponseSection';

interface Props {
  page: QuestionPage;
  onNavigateToNextQuestion: () => void;
  onViewGradingCriteria: () => void;
}

/** One question with its answer. The page ends where the keyboard begins; its action stays at the card's foot. */
export function AssignmentQuestionItem({ page, onNavigateToNextQuestion, onViewGradingCriteria }: Props) {
  const { question, index, navigation } = page;
  const { activityDetails } = page.answers;
  const [room, setRoom] = useState(Infinity);
  const { activity } = texts();

  return (
    <View style={styles.page} testID={`assignmentQuestion-${index + 1}`}>
      <FormScrollView
        keyboardDismissMode={PlatformUtils.isiOS() ? 'on-drag' : 'none'}
        contentContainerStyle={styles.content}
        onRoomChange={setRoom}
      >
        {showsGradingCriteria(activityDetails, index) && (
          <GradingStrip
            maxPoint={activityDetails.getMaxPointsForQuestion(index)}
            onPress={onViewGradingCriteria}
          />
        )}
        <RichTextView content={question.questionRawText} hasBoldParagraphs textStyle={styles.question} />
        <AssignmentFiles
          heading={activity.questionAttachments}
          attachments={question.questionAttachments}
          navigation={navigation}
          showDownload
        />
        <AssignmentFiles
          heading={activity.commonAttachments}
          attachments={activityDetails.assignmentAttachments}
          navigation={navigation}
          showDownload
        />
        <ResponseSection page={page} room={room} />
      </FormScrollView>
      <View style={styles.foot}>
        <QuestionAction page={page} onNext={onNavigateToNextQuestion} />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { ...CommonStyles.readingColumn, padding: 16, gap: 16 },
  question: { color: Theme.TEXTCOLORFIVE },
  foot: { paddingHorizontal: 16, paddingVertical: 8, borderTopWidth: 1, borderTopColor: Theme.BORDER6 },
});
