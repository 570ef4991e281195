import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import type { CompetencyLevel } from '@/models/skill/Skill';
import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CompetencyLevelListSheet } from './CompetencyLevelListSheet';
import { LevelBadge } from './LevelBadge';
import { LevelBar } from './LevelBar';

interface Props {
  name?: string | null;
  /** The highest level. */
  numSections?: number;
  competencyLevels?: readonly CompetencyLevel[];
  /** The rating that it shows until the next choice. A list whose rows are reused hands in the latest. */
  existingRating?: number;
  isManagerView?: boolean;
  /** The reportee's own rating, for the manager's view. */
  learnerLevel?: number;
  isShadow?: boolean;
  /** With every choice, and once when it opens with a rating. 0 is "not rated". */
  saveSelfRating: (level: number) => void;
}

/** Picks the level of one skill: by the handle, on the bar or by a label. */
export function SkillLevelSlider({
  name,
  numSections = 0,
  competencyLevels = [],
  existingRating = 0,
  isManagerView = false,
  learnerLevel = 0,
  isShadow = true,
  saveSelfRating,
}: Props) {
  const [level, setLevel] = useState(existingRating);
  const [shownRating, setShownRating] = useState(existingRating);
  if (shownRating !== existingRating) {
    setShownRating(existingRating);
    setLevel(existingRating);
  }
  const levelList = useRef<ModalHandle>(null);
  const palette = SkillAssessmentUtils.getRatingGradientBarColors((competencyLevels.length || 5) + 1);
  const { mySkills } = texts();

  const reportExisting = useLatestCallback(() => {
    if (existingRating > 0) saveSelfRating(existingRating);
  });
  useEffect(reportExisting, [reportExisting]);

  function choose(chosen: number) {
    setLevel(chosen);
    saveSelfRating(chosen);
  }

  return (
    <View style={[styles.card, isShadow && CommonStyles.shadowView]}>
      <View style={styles.row}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={4} style={CommonStyles.flex}>
          {name}
        </AppText>
        {isManagerView ? (
          <AppTouchable
            borderLessRipple
            aria-label={mySkills.knowTheLevel}
            style={CommonStyles.topBarButtonContainer}
            onPress={() => levelList.current?.open()}
          >
            <Glyph name={AppImages.exclamationMarkSVG} size={18} color={Theme.NEUTRALCOLOR} />
          </AppTouchable>
        ) : (
          <LevelBadge level={level} palette={palette} />
        )}
      </View>

      <LevelBar
        level={level}
        topLevel={numSections}
        palette={palette}
        markedLevel={isManagerView ? learnerLevel : 0}
        onChoose={choose}
      />
      <View role="radiogroup" aria-label={name ?? undefined} style={CommonStyles.flexRow}>
        {Array.from({ length: numSections + 1 }, (_, each) => (
          <LevelLabel key={each} level={each} isChosen={each === level} onPress={() => choose(each)} />
        ))}
      </View>

      {isManagerView && (
        <View style={styles.row}>
          <View style={styles.rating}>
            <AppText type={TextType.SNORMAL}>{mySkills.reporteeRating}</AppText>
            <LevelBadge level={learnerLevel} palette={palette} />
          </View>
          <View style={[styles.rating, styles.ownRating]}>
            <AppText type={TextType.SNORMAL}>{mySkills.yourRating}</AppText>
            <LevelBadge level={level} palette={palette} />
          </View>
          <CompetencyLevelListSheet ref={levelList} competencyLevels={competencyLevels} isManagerAssessment />
        </View>
      )}
    </View>
  );
}

function LevelLabel({ level, isChosen, onPress }: { level: number; isChosen: boolean; onPress: () => void }) {
  const { notRated, levelText } = texts().mySkills;
  return (
    <AppTouchable
      testID={`level-${level}`}
      role="radio"
      aria-checked={isChosen}
      style={styles.label}
      onPress={onPress}
    >
      <View style={styles.tick} />
      <AppText
        type={isChosen ? TextType.XSBOLD : TextType.XSNORMAL}
        // Larger, the labels would run into each other.
        maxFontSizeMultiplier={1.4}
        style={styles.labelText}
      >
        {level === 0 ? notRated : `${levelText} ${level}`}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { paddingVertical: 12, paddingHorizontal: 8, borderRadius: 8, backgroundColor: Theme.WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, marginBottom: 8 },
  label: { flex: 1, minHeight: TOUCH_TARGET, alignItems: 'center', gap: 4 },
  tick: { width: 1, height: 6, backgroundColor: Theme.GREY14 },
  labelText: { textAlign: 'center' },
  rating: { flex: 1, alignItems: 'flex-start', gap: 4 },
  ownRating: { alignItems: 'flex-end' },
});
