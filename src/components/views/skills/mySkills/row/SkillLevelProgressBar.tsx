import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { mirrored } from '@/components/images/mirrored';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { MAX_SKILL_PROGRESS, TOP_LEVEL } from './skillCardRules';

interface Props {
  competencyLevel: number;
  /** In per cent. */
  progress?: number | null;
}

const NEARLY_THERE = MAX_SKILL_PROGRESS - 10;

/** The way from the learner's level to the next; at the top level, the last stretch. */
export function SkillLevelProgressBar({ competencyLevel: level, progress }: Props) {
  const percent = Math.round(Math.min(MAX_SKILL_PROGRESS, Math.max(0, progress ?? 0)));
  const [shown] = useState(() => new Animated.Value(0));
  const { levelText, skillProgress } = texts().mySkills;

  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    const run = Animated.timing(shown, { toValue: percent, duration: 500, easing, useNativeDriver: false });
    run.start();
    return () => run.stop();
  }, [shown, percent]);
  const width = shown.interpolate({ inputRange: [0, MAX_SKILL_PROGRESS], outputRange: ['0%', '100%'] });

  return (
    <View style={styles.bar}>
      <View style={styles.labels}>
        <AppText testID="text-initial-level" type={TextType.XSSEMIBOLD}>
          {`${levelText}${level === TOP_LEVEL ? level - 1 : level}`}
        </AppText>
        <AppText testID="text-final-level" type={TextType.XSSEMIBOLD}>
          {`${levelText}${level >= TOP_LEVEL ? level : level + 1}`}
        </AppText>
      </View>
      <View
        role="progressbar"
        aria-label={skillProgress}
        aria-valuemin={0}
        aria-valuemax={MAX_SKILL_PROGRESS}
        aria-valuenow={percent}
        style={styles.track}
      >
        <Animated.View testID="progress-bar" style={[styles.fill, { width }]}>
          <LinearGradient
            colors={percent < NEARLY_THERE ? ON_THE_WAY : [...ON_THE_WAY, Theme.SKILL_PROGRESSG2]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={[StyleSheet.absoluteFill, mirrored(true)]}
          />
        </Animated.View>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;
const ON_THE_WAY = [Theme.SKILL_PROGRESSG1, Theme.SKILL_PROGRESS] as const;

const styles = AppStyleSheet.create({
  bar: { gap: 4 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: Theme.BORDER2 },
  fill: { height: 8 },
});
