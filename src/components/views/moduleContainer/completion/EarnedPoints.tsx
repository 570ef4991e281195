import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import type { ModuleCompletionPoints } from '@/models/module/ModuleContainerApi';
import { totalPointsOf } from '@/models/module/totalPointsOf';
import { readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const KINDS = [
  ['modulePoints', 'forCompletionText'],
  ['earlyCompletionPoints', 'forCompletingWithinDueDate'],
  ['assessmentPoints', 'forScoringFullMarksOnTheAssessments'],
] as const;

/** The total, and what it is made of. Nothing where the organisation has no leaderboard. */
export function EarnedPoints({ points }: { points: ModuleCompletionPoints }) {
  const { common, module } = texts();
  const earned = KINDS.map(([kind, reason]) => ({ count: Number(points[kind]), reason })).filter(
    ({ count }) => count,
  );
  if (!ApplicationConfiguration.isLeaderboardAvailable() || !earned.some(({ count }) => count > 0))
    return null;
  const inWords = (count: number) => `${count} ${count === 1 ? common.point : common.point_n}`;

  return (
    <View style={styles.points}>
      <View style={styles.total}>
        <AppText uppercase type={TextType.BOLD} style={styles.totalText}>
          {`${common.earnedText} ${inWords(totalPointsOf(points))}`}
        </AppText>
      </View>
      <View style={styles.kinds}>
        {earned.map(({ count, reason }) => (
          <AppText key={reason} type={TextType.SNORMAL} style={styles.kind}>
            <AppText type={TextType.SBOLD}>{inWords(count)}</AppText>
            {` – ${module[reason]}`}
          </AppText>
        ))}
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

/** The total rides on the upper edge of the dashed box. */
const OVERLAP = 16;

const styles = AppStyleSheet.create({
  points: { alignItems: 'center' },
  total: {
    zIndex: 1,
    maxWidth: '100%',
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: Theme.ACCENTCOLOR,
  },
  totalText: { textAlign: 'center', color: readableOn(Theme.ACCENTCOLOR) },
  kinds: {
    alignSelf: 'stretch',
    gap: 4,
    marginTop: -OVERLAP,
    padding: 12,
    paddingTop: OVERLAP + 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Theme.GREY,
    borderRadius: 8,
  },
  kind: { textAlign: 'center' },
});
