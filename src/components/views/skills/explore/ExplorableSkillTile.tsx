import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { ExplorableSkill } from '@/models/skill/ExplorableSkill';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  skillData: ExplorableSkill;
  /** Apart from the record, which changes in place. */
  isSelected: boolean;
  onSelectSkill: (skill: ExplorableSkill) => void;
  onSkillOpen: (skill: ExplorableSkill) => void;
}

/** The strip at its end ticks the skill; the rest opens it. */
export const ExplorableSkillTile = memo(function ExplorableSkillTile(props: Props) {
  const { skillData: skill, isSelected } = props;
  return (
    <View style={[styles.tile, isSelected && styles.raised]}>
      <AppTouchable style={styles.face} onPress={() => props.onSkillOpen(skill)}>
        {!!skill.imageUrl && (
          <ThumbnailImage
            source={{ uri: skill.thumbnailUrl }}
            resizeMode="cover"
            backgroundColor={Theme.NEUTRALCOLOR}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View style={styles.layer}>
          <AppText type={TextType.BOLD} numberOfLines={3} style={styles.name}>
            {skill.name}
          </AppText>
        </View>
      </AppTouchable>
      <AppTouchable
        touchableNeutral
        testID={`select-skill-${skill.skillId}`}
        role="checkbox"
        aria-label={skill.name}
        aria-checked={isSelected}
        disabled={skill.isAlreadyEnrolled()}
        style={styles.strip}
        onPress={() => props.onSelectSkill(skill)}
      >
        <View style={[styles.disc, isSelected && styles.whiteDisc]}>
          <Glyph
            name={isSelected ? AppImages.tickSVG : AppImages.addWithOutlineSVG}
            color={isSelected ? Theme.ACCENTCOLOR : Theme.WHITE}
          />
        </View>
      </AppTouchable>
    </View>
  );
});

const { Theme } = CurrentTheme;
const borderRadius = 5;

const styles = AppStyleSheet.create({
  tile: { flexGrow: 1, margin: 7.5, borderRadius, backgroundColor: Theme.NEUTRALCOLOR },
  raised: { boxShadow: `0 2px 6px ${addAlphaToColor(Theme.BLACK, 0.35)}` },
  face: { flexGrow: 1, borderRadius, overflow: 'hidden' },
  layer: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 28,
    // Dark enough for a white name on a white picture.
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.6),
  },
  name: { textAlign: 'center', color: Theme.WHITE },
  strip: { position: 'absolute', top: 0, bottom: 0, end: 0, width: TOUCH_TARGET, alignItems: 'flex-end' },
  disc: { margin: 6, borderRadius: 12 },
  whiteDisc: { backgroundColor: Theme.WHITE },
});
