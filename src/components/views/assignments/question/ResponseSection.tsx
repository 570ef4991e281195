import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { RichTextView } from '@/components/RichTextView/RichTextView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AssignmentFiles } from '@/components/views/assignments/AssignmentFiles';
import type { Attachment } from '@/components/views/media/attachment/Attachment';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AddAttachmentButton } from './AddAttachmentButton';
import { AnswerField } from './AnswerField';
import type { QuestionPage } from './QuestionPage';

/** The learner's text and files: theirs to change until they are handed in. */
export function ResponseSection({ page, room }: { page: QuestionPage; room: number }) {
  const { answers, question, navigation } = page;
  const { activityDetails, isSubmitting } = answers;
  const isOpen = !activityDetails.isSubmitted();
  const takesFiles = activityDetails.areAttachmentsPossible();
  const { common, buzz } = texts();

  const confirmDeletion = (attachment: Attachment) =>
    AppAlert.show({
      title: common.alert.deleteConfirmationText,
      message: buzz.alert.deleteAttachmentText,
      positiveText: common.noText,
      negativeText: common.yesText,
      onNegative: () => answers.deleteAttachment(question, attachment),
    });

  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <AppText type={TextType.SEMIBOLD} style={styles.title}>
          {buzz.responseText}
        </AppText>
        {!takesFiles && <AppText style={CommonStyles.alertColor}>{common.mandatorySign}</AppText>}
        {isOpen && takesFiles && <AddAttachmentButton page={page} />}
      </View>
      {isOpen ? (
        <AnswerField
          value={question.responseText}
          editable={!isSubmitting}
          room={room}
          onChangeText={(text) => answers.responseTextChange(question, text)}
        />
      ) : (
        <SubmittedAnswer page={page} />
      )}
      <AssignmentFiles
        attachments={question.responseAttachments}
        navigation={navigation}
        showDownload={false}
        showDelete={isOpen && !isSubmitting}
        onAttachmentDeleteSelected={confirmDeletion}
      />
      {!question.hasThisQuestionGradedByEvaluators() && <GradeAndComment page={page} />}
      {isOpen && <SaveButton page={page} />}
    </View>
  );
}

function SubmittedAnswer({ page: { question } }: { page: QuestionPage }) {
  return (
    <View style={styles.submitted}>
      {question.responseRawText ? (
        <RichTextView content={question.responseRawText} />
      ) : (
        <AppText style={styles.placeholder}>
          {texts().activity.assignment.assignmentInputNoResponsePlaceholder}
        </AppText>
      )}
    </View>
  );
}

/** For a grade or comment that names no evaluator, and so has no feedback screen. */
function GradeAndComment({ page: { answers, question } }: { page: QuestionPage }) {
  const { activityDetails } = answers;
  const isSubmitted = activityDetails.isSubmitted();
  const { grading, comments } = texts().activity;
  return (
    <>
      {(isSubmitted || activityDetails.isGradingAllowed()) && !!question.grade && (
        <AppText style={styles.title}>{`${grading} ${question.grade}`}</AppText>
      )}
      {isSubmitted && !!question.comment && (
        <AppText style={styles.title}>{`${comments} ${question.comment}`}</AppText>
      )}
    </>
  );
}

function SaveButton({ page: { answers, question } }: { page: QuestionPage }) {
  const isBlank = !question.responseText.trim();
  const isSaved = !isBlank && question.isResponseSaved();
  const isTextMandatory = !answers.activityDetails.areAttachmentsPossible();
  const { saveText, savedText } = texts().common;
  return (
    <AppButton
      buttonNeutral
      testID="saveAnswer"
      title={isSaved ? savedText : saveText}
      textType={TextType.SEMIBOLD}
      disabled={answers.isSubmitting || (isTextMandatory && (isBlank || isSaved))}
      showSpinner={answers.isSaving}
      containerStyle={[styles.save, isSaved && styles.saved]}
      textStyle={isSaved && styles.savedText}
      onPress={answers.save}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  section: { gap: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1, color: Theme.TEXTCOLORFIVE },
  submitted: { padding: 12, borderRadius: 4, backgroundColor: Theme.GREY6 },
  placeholder: { color: Theme.TEXTCOLORNINE },
  save: { minWidth: 100, alignSelf: 'flex-end' },
  saved: { backgroundColor: Theme.GREY6, boxShadow: 'none' },
  savedText: { color: Theme.GREY3 },
});
