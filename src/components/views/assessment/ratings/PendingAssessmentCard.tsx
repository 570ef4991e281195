import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import type { AssessmentSkillEntry } from '@/models/skillAssessment/AssessmentSkillEntry';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

export type PendingCard = AssessmentSkillEntry | { selfRatingSkills: AssessmentSkillEntry[] };

interface Props {
  card: PendingCard;
  /** Nobody could confirm the learner's own ratings: their card is greyed. */
  lacksManager: boolean;
  onPress: (card: PendingCard) => void;
}

/** One assessment, or a pile for all the skills that the learner rates themselves. */
export const PendingAssessmentCard = memo(function PendingAssessmentCard({
  card,
  lacksManager,
  onPress,
}: Props) {
  const { mySkills } = texts();
  const isSelfRating = 'selfRatingSkills' in card;
  const skills = isSelfRating ? card.selfRatingSkills : [card];
  const isGreyed = isSelfRating && lacksManager;
  const others = skills.length - 1;

  return (
    <View style={outlines.gridPlace}>
      <View
        style={[
          outlines.card,
          styles.behind,
          { backgroundColor: isSelfRating ? markColor(isSelfRating, isGreyed) : Theme.WHITE },
        ]}
      />
      <AppTouchable
        testID="touchable"
        style={[outlines.card, styles.card, isGreyed && styles.greyed]}
        onPress={() => onPress(card)}
      >
        <View style={[styles.mark, { backgroundColor: markColor(isSelfRating, isGreyed) }]}>
          <IllustrationRenderer source={markOf(isSelfRating, isGreyed)} width={20} height={20} />
        </View>
        <View style={styles.words}>
          <AppText type={TextType.SEMIBOLD} numberOfLines={3} style={isGreyed ? styles.faint : styles.name}>
            {skills[0]?.skillName}
          </AppText>
          {/* English in every language. */}
          {others > 0 && (
            <AppText
              type={TextType.SNORMAL}
              style={isGreyed && styles.faint}
            >{`(+${others} skills)`}</AppText>
          )}
        </View>
        <View style={styles.foot}>
          <AppText type={TextType.SSEMIBOLD} numberOfLines={2} style={[styles.tag, isGreyed && styles.faint]}>
            {others > 0 ? mySkills.selfRating : mySkills.proficiencyTest}
          </AppText>
          <Glyph
            name={AppImages.forward_2}
            size={12}
            directionSense
            color={isGreyed ? Theme.COREGREY1 : brandOn(Theme.WHITE)}
          />
        </View>
      </AppTouchable>
    </View>
  );
});

function markOf(isSelfRating: boolean, isGreyed: boolean) {
  if (!isSelfRating) return IllustrationNames.skillPad;
  return isGreyed ? IllustrationNames.starSvgGrey : IllustrationNames.starSvg;
}

function markColor(isSelfRating: boolean, isGreyed: boolean) {
  if (!isSelfRating) return Theme.SKILL_BLUE;
  return isGreyed ? Theme.LIGHTGREY2 : Theme.STAR_YELLOW;
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  /** Its edge looks out above the card. */
  behind: { position: 'absolute', top: 0, start: 10, end: 10, height: 40 },
  card: { minHeight: 150, gap: 8, marginTop: 8, padding: 12 },
  greyed: { backgroundColor: Theme.LIGHTGREY2 },
  mark: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-end',
    borderRadius: 18,
  },
  words: { flexGrow: 1, gap: 2 },
  name: { color: Theme.BLACK },
  faint: { color: Theme.LIGHTGREY3 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  tag: { flexShrink: 1, color: Theme.NEUTRALCOLOR },
});
