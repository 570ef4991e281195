import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AssignmentFiles } from '@/components/views/assignments/AssignmentFiles';
import type { Attachment } from '@/components/views/media/attachment/Attachment';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** From 1. */
  number: number;
  /** As it is shown; none where the assignment isn't graded. */
  grade?: string;
  comment?: string | null;
  attachments: Attachment[];
  navigation: Navigator;
  onViewGrades: () => void;
}

export function EvaluationCard({ number, grade, comment, attachments, navigation, onViewGrades }: Props) {
  const { assignment } = texts().activity;
  return (
    <View style={styles.card} testID={`evaluation-${number}`}>
      <View style={styles.top}>
        <AppText role="heading" type={TextType.BOLD} style={styles.text}>
          {stringTemplateParser(assignment.feedbackEvaluationHeading, { index: number })}
        </AppText>
        {grade !== undefined && (
          <AppTouchable testID={`viewGrades-${number}`} style={styles.grades} onPress={onViewGrades}>
            <AppText type={TextType.SSEMIBOLD} style={styles.link}>
              {assignment.viewGrades}
            </AppText>
            <View style={styles.pill}>
              <AppText type={TextType.SBOLD} style={styles.grade}>
                {grade}
              </AppText>
            </View>
          </AppTouchable>
        )}
      </View>
      <AppText type={TextType.SSEMIBOLD} style={styles.text}>{`${assignment.comments}:`}</AppText>
      <View style={styles.comment}>
        <AppText selectable style={styles.text}>
          {comment || '-'}
        </AppText>
      </View>
      {attachments.length > 0 && (
        <View style={styles.files}>
          <AssignmentFiles
            heading={assignment.trainerFeedbackAttachmentHeading}
            attachments={attachments}
            navigation={navigation}
            showDownload
          />
        </View>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    gap: 8,
    padding: 16,
    paddingTop: 8,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  top: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  text: { color: Theme.TEXTCOLORFIVE },
  grades: { minHeight: TOUCH_TARGET, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { flexShrink: 1, textDecorationLine: 'underline', color: brandOn(Theme.WHITE) },
  pill: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16, backgroundColor: Theme.PRIMARYCOLOR },
  grade: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
  comment: { padding: 12, borderWidth: 1, borderRadius: 4, borderColor: Theme.BORDER2 },
  files: { marginTop: 4, padding: 12, borderRadius: 4, backgroundColor: Theme.GREY2 },
});
