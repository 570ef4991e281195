import { memo } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { SkillAssessmentStatus as Status } from '@/models/codes/skillAssessmentCodes';
import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { ReporteeAssessmentRequest } from './ReporteeSkillAssessments';

interface Props {
  request: ReporteeAssessmentRequest;
  /** Its skills are on their way. */
  isOpening: boolean;
  onPress: (request: ReporteeAssessmentRequest) => void;
}

export const AssessmentRequestRow = memo(function AssessmentRequestRow({
  request,
  isOpening,
  onPress,
}: Props) {
  const { notification, filter, common } = texts();
  const { date, isRecent } = SkillAssessmentUtils.getAssessmentRequestDate(request.requestedOn);
  const { text, color } = tagOf(request.status);
  const canOpen = request.status !== Status.COMPLETED;
  // In a large font they don't fit side by side.
  const column = [styles.column, { flexBasis: COLUMN_WIDTH * fontScale() }];

  return (
    <AppTouchable
      testID="skill-assessment-row-item"
      disabled={!canOpen}
      aria-label={[request.reporteeDisplayName?.trim(), text, date].join(', ')}
      aria-busy={isOpening}
      style={[outlines.card, styles.row]}
      onPress={() => onPress(request)}
    >
      <View style={styles.columns}>
        <View style={column}>
          <Label text={notification.reporteeText} />
          <AppText type={TextType.SEMIBOLD} numberOfLines={2}>
            {request.reporteeDisplayName?.trim()}
          </AppText>
        </View>
        <View style={column}>
          <Label text={filter.status} />
          <View style={[styles.tag, { backgroundColor: color }]}>
            <AppText type={TextType.SSEMIBOLD}>{text}</AppText>
          </View>
        </View>
        <View style={column}>
          <Label text={isRecent ? common.requested : common.requestedOn} />
          <AppText type={TextType.SNORMAL}>{date}</AppText>
        </View>
      </View>
      <View style={styles.end}>
        {isOpening ? (
          <ActivityIndicator aria-hidden size="small" color={Theme.ACCENTCOLOR} />
        ) : (
          canOpen && <Glyph name={AppImages.forward_2} size={12} directionSense />
        )}
      </View>
    </AppTouchable>
  );
});

const Label = ({ text }: { text: string }) => (
  <AppText type={TextType.XSNORMAL} numberOfLines={1} style={styles.label}>
    {text}
  </AppText>
);

function tagOf(status: ReporteeAssessmentRequest['status']) {
  const { common, module } = texts();
  if (status === Status.COMPLETED) return { text: common.completedText, color: Theme.COMPLETED_TAG };
  if (status === Status.IN_PROGRESS) return { text: module.inProgress, color: Theme.IN_PROGRESS_TAG };
  return { text: module.notStartedText, color: Theme.NOT_STARTED_TAG };
}

const COLUMN_WIDTH = 80;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    margin: 6,
    padding: 16,
    borderRadius: 8,
  },
  columns: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  column: { flexGrow: 1, gap: 4, alignItems: 'flex-start' },
  end: { width: 16, alignItems: 'center' },
  label: { color: Theme.NEUTRALCOLOR },
  tag: { paddingVertical: 2, paddingHorizontal: 8, borderRadius: 4 },
});
