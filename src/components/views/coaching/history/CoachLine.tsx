import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';
import {
  COACHING_SKILL_CLASSIFICATION,
  type CoachingReason,
  type CoachingRecord,
} from '@/models/people/coachingRecords';
import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';
import { AppImages } from '@/theme/AppImages';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { skillsOf } from './coachingInDetail';

interface Props {
  coaching: CoachingHistoryItem;
  details: CoachingRecord;
  reasons?: CoachingReason[];
}

/** Who has coached, when and why. */
export function CoachLine({ coaching: { coachUserName, coachingDate }, details, reasons }: Props) {
  const reasonId = details.session?.coachingReasonId ?? 0;
  const reason = reasonId > 0 && reasons?.find(({ coachingReasonId }) => coachingReasonId === reasonId);
  return (
    <View style={styles.coach}>
      <AppText type={TextType.MSEMIBOLD}>{`By ${coachUserName ?? ''}`}</AppText>
      {!!coachingDate && (
        <AppText style={styles.quiet}>{`(${DateUtils.formatDate(coachingDate, 'DD MMMM YYYY')})`}</AppText>
      )}
      {!!reason && (
        <AppText style={styles.reason}>
          {texts().coach.reason}
          <AppText style={styles.quiet}>{reason.coachingReasonValue}</AppText>
        </AppText>
      )}
    </View>
  );
}

/** What the coachee is good at, and what is worth working on. */
export function CoachedSkills({ details }: { details: CoachingRecord }) {
  const { strengths, opportunities } = texts().coach;
  const { STRENGTH, OPPORTUNITY } = COACHING_SKILL_CLASSIFICATION;
  return [
    { title: strengths, skills: skillsOf(details, STRENGTH) },
    { title: opportunities, skills: skillsOf(details, OPPORTUNITY) },
  ].map(
    ({ title, skills }) =>
      skills.length > 0 && (
        <View key={title} style={styles.skills}>
          <AppText role="heading" type={TextType.SEMIBOLD}>
            {title}
          </AppText>
          {skills.map(({ skillId, skillName }) => (
            <View key={skillId} style={styles.skill}>
              <Glyph name={AppImages.tickSVG2} size={24} color={Theme.DARK_SLATE_BLUE} />
              <AppText style={[styles.quiet, styles.skillName]}>{skillName}</AppText>
            </View>
          ))}
        </View>
      ),
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  coach: { alignItems: 'center', gap: 4 },
  reason: { textAlign: 'center' },
  quiet: { color: quietOn(Theme.BACKGROUNDCOLOR) },
  skills: { gap: 8 },
  skill: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  skillName: { flex: 1 },
});
