import { memo } from 'react';
import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { coachingTime } from '@/components/views/coaching/coachingDates';
import { texts } from '@/language/texts';
import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CoachingProgressStatus, statusOf } from './coachingStatus';
import { StatusButton } from './StatusButton';

interface Props {
  coaching: CoachingHistoryItem;
  onOpen: (coaching: CoachingHistoryItem) => void;
}

export const CoachingRow = memo(function CoachingRow({ coaching, onOpen }: Props) {
  const { coach, common, ojt } = texts();
  const status = statusOf(coaching);
  const title = status === CoachingProgressStatus.IN_PROGRESS ? common.continueText : common.beginNowText;
  const date = coachingTime(coaching.coachingDate);
  return (
    <View style={[outlines.card, outlines.place, styles.card]}>
      <View style={styles.about}>
        <ProfileAvatar size={40} name={coaching.coachUserName} profileImage={coaching.coachProfilePic} />
        <View style={styles.words}>
          <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)}>
            {`${coach.acceptance.assignedBy} ${coaching.coachUserName ?? ''}`}
          </AppText>
          <AppText type={TextType.SNORMAL} style={styles.date}>{`${ojt.assignedOn}: ${date}`}</AppText>
        </View>
      </View>
      <View style={styles.button}>
        <StatusButton
          isCompleted={status === CoachingProgressStatus.COMPLETED}
          title={title}
          label={date}
          onPress={() => onOpen(coaching)}
        />
      </View>
    </View>
  );
});

const styles = AppStyleSheet.create({
  card: { gap: 12, padding: 16 },
  button: { alignItems: 'flex-end' },
  about: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  date: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
