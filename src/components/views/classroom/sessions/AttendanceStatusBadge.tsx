import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** One of `ParticipantAttendanceStatus`; anything else counts as unmarked. */
  attendanceStatus?: number;
}

export function AttendanceStatusBadge({ attendanceStatus }: Props) {
  const { text, color, backgroundColor } = lookOf(attendanceStatus);
  return (
    <TagView
      text={text}
      textType={TextType.SSEMIBOLD}
      textStyle={{ color }}
      ctrStyle={[styles.badge, { backgroundColor, borderColor: color }]}
    />
  );
}

function lookOf(status: number | undefined) {
  const { module, adaptiveJourney } = texts();
  switch (status) {
    case ParticipantAttendanceStatus.PRESENT:
      return {
        text: module.present,
        color: Theme.PROGRESS_GREEN,
        backgroundColor: Theme.PROGRESS_LIGHT_GREEN,
      };
    case ParticipantAttendanceStatus.ABSENT:
      return {
        text: adaptiveJourney.absent,
        color: Theme.ABSENT_TEXT_COLOR,
        backgroundColor: Theme.ABSENT_BACKGROUND,
      };
    default:
      return { text: module.unmarked, color: Theme.GREY3, backgroundColor: Theme.GREY17 };
  }
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  badge: { minHeight: 24, borderWidth: 1, paddingVertical: 2 },
});
