import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { coachingDay, coachingTime } from '@/components/views/coaching/coachingDates';
import { texts } from '@/language/texts';
import type { CoachingSession } from '@/models/people/coachingRecords';
import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';
import { HeaderBackButton, HeaderToneContext } from '@/navigation/headers/HeaderButton';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  coaching: CoachingHistoryItem;
  /** Tells the learner whether the coach has changed it since. */
  session?: CoachingSession | null;
  onBack: () => void;
}

export function CoachingHeader({ coaching, session, onBack }: Props) {
  const { editMadeByManager, feebackGivenBy } = texts().coach.acceptance;
  const isChanged = !!session?.lastUpdated && session.lastUpdated !== session.coachingDate;
  return (
    <View style={styles.header}>
      <HeaderToneContext value="light">
        <HeaderBackButton onPress={onBack} />
      </HeaderToneContext>
      <View style={styles.words}>
        <View style={styles.heading}>
          <AppText
            role="heading"
            type={TextType.MBOLD}
            numberOfLines={linesInLargeFont(2)}
            style={styles.title}
          >
            {`${feebackGivenBy.trim()} ${coaching.coachUserName ?? ''}`}
          </AppText>
          {isChanged && <InfoTooltip text={`${editMadeByManager}${coachingDay(session.lastUpdated)}`} />}
        </View>
        <AppText type={TextType.SNORMAL} style={styles.date}>
          {`${texts().ojt.assignedOn}: ${coachingTime(coaching.coachingDate)}`}
        </AppText>
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  header: { flexDirection: 'row', paddingVertical: 8, paddingStart: 4, paddingEnd: 16 },
  words: { flex: 1, gap: 4, paddingTop: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1 },
  date: { color: quietOn(CurrentTheme.Theme.BACKGROUNDCOLOR) },
});
