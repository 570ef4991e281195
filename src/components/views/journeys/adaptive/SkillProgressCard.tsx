import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

import { GlidingArc } from '@/components/progress/Arc';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import type { JourneySkillProgress } from '@/components/views/journeys/JourneyApi';
import { texts } from '@/language/texts';
import { convertHoursToLearningHoursCompleted } from '@/models/journey/journeyDurations';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Where the learner stands on one skill, as three rings. */
export function SkillProgressCard({ skillInfo }: { skillInfo: JourneySkillProgress }) {
  const { adaptiveJourney, learnerAnalytics } = texts();
  const {
    currentSkillScore = 0,
    completionPercentage = 0,
    completedLearningHours: done = 0,
    targetLearningHours: target = 0,
  } = skillInfo;
  const score = Math.round(currentSkillScore);
  const completion = Math.min(Math.round(completionPercentage), 100);
  return (
    <LinearGradient {...GROUND} style={styles.card}>
      <Ring label={adaptiveJourney.skillScore} fraction={score / 100}>
        <Ratio part={score} whole={100} />
      </Ring>
      <Ring label={learnerAnalytics.completionText} fraction={completion / 100}>
        <Figure>{completionPercentage ? `${completion} %` : '-'}</Figure>
      </Ring>
      <Ring label={adaptiveJourney.learningHours} fraction={target > 0 ? Math.min(done / target, 1) : 0}>
        <Ratio part={inHours(done)} whole={inHours(target)} />
      </Ring>
    </LinearGradient>
  );
}

const inHours = (hours: number) => String(convertHoursToLearningHoursCompleted(hours)).trim();

/** Its arc grows from nothing when it appears. */
function Ring({ label, fraction, children }: { label: string; fraction: number; children: ReactNode }) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setShown(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return (
    <View accessible style={styles.column}>
      <AppText
        type={TextType.SNORMAL}
        numberOfLines={linesInLargeFont(1)}
        maxFontSizeMultiplier={1.3}
        style={styles.text}
      >
        {label}
      </AppText>
      <View style={styles.ring}>
        <View style={styles.arc}>
          <GlidingArc
            fraction={isShown ? fraction : 0}
            size={RING}
            ringWidth={3.5}
            filledColor={Theme.WHITE}
            unfilledColor="transparent"
          />
        </View>
        {children}
      </View>
    </View>
  );
}

const Figure = ({ children }: { children: ReactNode }) => (
  <AppText type={TextType.XSBOLD} allowFontScaling={false} numberOfLines={1} style={styles.text}>
    {children}
  </AppText>
);

const Ratio = ({ part, whole }: { part: string | number; whole: string | number }) => (
  <>
    <Figure>{part}</Figure>
    <View style={styles.line} />
    <Figure>{whole}</Figure>
  </>
);

const { Theme } = CurrentTheme;
const RING = 60;
const GROUND = {
  colors: [
    addAlphaToColor(Theme.JOURNEY_SKILL_INFO_2, 0.85),
    addAlphaToColor(Theme.JOURNEY_SKILL_INFO, 0.85),
  ] as const,
  start: { x: 0, y: 0 },
  end: { x: 1, y: 0 },
};

const styles = AppStyleSheet.create({
  card: { minHeight: 110, flexDirection: 'row', marginHorizontal: 16, padding: 8, borderRadius: 6 },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { textAlign: 'center', color: Theme.WHITE },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RING / 2,
    backgroundColor: addAlphaToColor(Theme.WHITE, 0.2),
  },
  arc: { position: 'absolute' },
  line: { width: 24, height: 1, backgroundColor: Theme.WHITE },
});
