import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import type { Skill } from '@/models/skill/Skill';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SkillScorePopUp } from './SkillScorePopUp';

/** The learner's score, across the foot of a skill's picture. It opens what the score is made of. */
export function SkillScoreStrip({ scores }: Pick<Skill, 'scores'>) {
  // Not a flag: the tile may be given another skill while its pop-up is open.
  const [opened, setOpened] = useState<Skill['scores']>();
  return (
    <>
      <AppTouchable hitSlop={{ top: 12 }} style={styles.strip} onPress={() => setOpened(scores)}>
        <View style={styles.veil} />
        <AppText type={TextType.BOLD} style={styles.dark}>
          {Math.round(scores.skillScore ?? 0)}
        </AppText>
        <AppText type={TextType.SSEMIBOLD} numberOfLines={1} style={styles.label}>
          {texts().skills.skillScore}
        </AppText>
        <Glyph name={AppImages.rightArrowSVG} size={12} color={Theme.BLACK} directionSense />
      </AppTouchable>
      {opened && <SkillScorePopUp scores={opened} onClosed={() => setOpened(undefined)} />}
    </>
  );
}

const { Theme } = CurrentTheme;
const dark = { color: Theme.BLACK };

const styles = AppStyleSheet.create({
  strip: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Theme.WHITE, opacity: 0.5 },
  dark,
  label: { ...dark, flex: 1 },
});
