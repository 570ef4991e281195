import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { MySkill } from '@/components/views/skills/mySkills/MySkill';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** In the card's corner. For a moment after a change it says what was done. */
export function PinButton({ skill, onPress }: { skill: MySkill; onPress: () => void }) {
  const { name, isSkillPinned, showPinText } = skill;
  const { pin, unPin } = texts().mySkills;
  return (
    <AppTouchable
      touchableNeutral
      testID="pin-button"
      aria-label={`${isSkillPinned ? unPin : pin}: ${name}`}
      style={styles.corner}
      onPress={onPress}
    >
      <View style={styles.square}>
        <Glyph name={isSkillPinned ? AppImages.skillPin : AppImages.skillUnPin} size={18} color={onBrand} />
        {showPinText && (
          <AppText type={TextType.XSBOLD} style={styles.label}>
            {isSkillPinned ? pin : unPin}
          </AppText>
        )}
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    start: 0,
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    alignItems: 'flex-start',
  },
  square: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 4,
    borderTopStartRadius: 5,
    borderBottomEndRadius: 5,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  label: { marginHorizontal: 4, color: onBrand },
});
