import { useState } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { addAlphaToColor, quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { filledAfter, growthPercentage, taggedLevel } from './growthLadder';
import { LevelRung, type Mark } from './LevelRung';
import type { ProficiencyLevel, SkillLearningProgress } from './skillPageService';

interface Props {
  /** From top to bottom. */
  proficiency: readonly ProficiencyLevel[];
  /** The id of the level that is described first. */
  firstShownLevel?: number;
  currentProficiencyLevel?: number | null;
  targetProficiencyLevel?: number | null;
  careerTargetLevel?: number | null;
  /** With it, the ladder shows the way that has been gone. */
  progress?: SkillLearningProgress;
}

/** A skill's levels as a ladder. Pressing one tells what it takes. */
export function ProficiencyLevelChart({ proficiency, progress, ...props }: Props) {
  const [shownLevel, showLevel] = useState(props.firstShownLevel);
  const percentage = progress ? growthPercentage(progress) : 0;
  const { mySkills } = texts();
  const title = ApplicationConfiguration.isRADOvizuzEnabled
    ? mySkills.skillProgress
    : mySkills.skillProficiency;

  const marks: Mark[] = [
    {
      levelId: props.currentProficiencyLevel,
      drawing: IllustrationNames.mySkillLocation,
      text: mySkills.currentLevel,
    },
    {
      levelId: props.targetProficiencyLevel,
      drawing: IllustrationNames.mySkillFlag,
      text: mySkills.targetLevel,
    },
    { levelId: props.careerTargetLevel, drawing: IllustrationNames.careerFlag, text: mySkills.careerTarget },
  ];
  const shownMarks = marks.filter(({ levelId }) => levelId);
  const mostMarks = Math.max(...proficiency.map((level) => marksOf(level, shownMarks).length), 0);
  const tagged = progress && taggedLevel(progress, percentage);

  return (
    <View style={styles.chart}>
      <View style={styles.head}>
        <AppText role="heading" type={TextType.BOLD} style={styles.title}>
          {title}
        </AppText>
        <InfoTooltip text={mySkills.levelInfo} glyphSize={19} glyphColor={Theme.BLACK} />
      </View>
      <View style={styles.ladder}>
        {proficiency.map((level, index) => (
          <LevelRung
            key={level.levelId}
            level={level}
            marks={marksOf(level, shownMarks)}
            markRoom={Math.max(mostMarks * MARK_ROOM, progress ? TAG_ROOM : 0)}
            isCurrent={!!level.currentProficiencyLevel || level.levelId === props.currentProficiencyLevel}
            isShown={level.levelId === shownLevel}
            isLast={index === proficiency.length - 1}
            filled={progress ? filledAfter(level.levelId, progress, percentage) : 0}
            tag={level.levelId === tagged ? `${percentage}%` : undefined}
            onPress={() => showLevel(level.levelId)}
          />
        ))}
      </View>
      <View style={styles.legend}>
        {shownMarks.map(({ drawing, text }) => (
          <View key={text} style={styles.legendEntry}>
            <IllustrationRenderer source={drawing} width={20} height={20} />
            <AppText type={TextType.SNORMAL} style={styles.legendText}>
              {text}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  );
}

const marksOf = ({ levelId }: ProficiencyLevel, marks: Mark[]) =>
  marks.filter((mark) => mark.levelId === levelId);

const MARK_ROOM = 24;
const TAG_ROOM = 48;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  chart: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1 },
  ladder: {
    padding: 16,
    borderRadius: 8,
    backgroundColor: addAlphaToColor(Theme.NEUTRALCOLOR, 0.06),
  },
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  legendEntry: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  legendText: { color: quietOn(Theme.BACKGROUNDCOLOR, Theme.MYSKILLGREY) },
});
