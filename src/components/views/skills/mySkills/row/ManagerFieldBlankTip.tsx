import { useEffect } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { EventBus } from '@/core/state/EventBus';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Triangle } from './Triangle';

/** Tells the learner that they have no manager to assess them. On a skill's card it stands above its parent. */
export function ManagerFieldBlankTip({ isFromMySkill = false }: { isFromMySkill?: boolean }) {
  // Where only the answer was lost, it comes now, and the tip goes.
  useEffect(() => EventBus.fire('askedAgain'), []);

  return (
    <View role="alert" style={[styles.tip, isFromMySkill ? styles.onCard : styles.onScreen]}>
      {!isFromMySkill && <Triangle points="up" color={Theme.BLACK} style={styles.beak} />}
      <View style={styles.bubble}>
        <AppText
          type={isFromMySkill ? TextType.XSSEMIBOLD : TextType.SEMIBOLD}
          // Larger, it would leave its card and cover what stands above.
          maxFontSizeMultiplier={isFromMySkill ? 1.5 : undefined}
          style={styles.text}
        >
          {texts().mySkills.managerFieldBlank}
        </AppText>
      </View>
      {isFromMySkill && <Triangle points="down" color={Theme.BLACK} style={styles.beakOnCard} />}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  tip: { position: 'absolute', alignItems: 'flex-start', pointerEvents: 'none' },
  onCard: { bottom: '100%', start: -8, end: -8 },
  onScreen: { top: 170, start: 8, width: '80%' },
  bubble: { alignSelf: 'stretch', padding: 8, borderRadius: 8, backgroundColor: Theme.BLACK },
  text: { color: Theme.WHITE },
  beak: { marginStart: '12%' },
  beakOnCard: { marginStart: 10 },
});
