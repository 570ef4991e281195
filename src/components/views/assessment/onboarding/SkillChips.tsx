import { View } from 'react-native';

import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { OnboardingSkill } from './OnboardingApi';

interface Props {
  /** Undefined while they load. */
  skills: OnboardingSkill[] | undefined;
  onRemove: (skill: OnboardingSkill) => void;
}

/** In two columns. */
export function SkillChips({ skills, onRemove }: Props) {
  return (
    <View style={styles.grid}>
      {skills
        ? skills.map((skill) => (
            <View key={skill.skillId} style={styles.cell}>
              <SkillChip skill={skill} onRemove={onRemove} />
            </View>
          ))
        : [0, 1, 2, 3].map((place) => (
            <View key={place} style={styles.cell}>
              <ShimmerView style={styles.chip} />
            </View>
          ))}
    </View>
  );
}

const SkillChip = ({ skill, onRemove }: { skill: OnboardingSkill; onRemove: Props['onRemove'] }) => (
  <View style={[styles.chip, styles.filled]}>
    <AppText type={TextType.SSEMIBOLD} numberOfLines={8} style={styles.name}>
      {skill.skill}
    </AppText>
    <AppTouchable
      borderLessRipple
      aria-label={`${texts().common.removeText} ${skill.skill}`}
      style={styles.close}
      onPress={() => onRemove(skill)}
    >
      <IllustrationRenderer
        source={IllustrationNames.close}
        width={12}
        height={12}
        fill={Theme.PRIMARYCOLOR}
      />
    </AppTouchable>
  </View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  cell: { width: '50%', padding: 4 },
  chip: { flexGrow: 1, minHeight: TOUCH_TARGET, borderRadius: 8 },
  filled: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 12,
    backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.12),
  },
  name: { flex: 1, paddingVertical: 8, color: brandOn(Theme.WHITE) },
  close: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
