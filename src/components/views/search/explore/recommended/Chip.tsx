import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { bodyTextColor, choiceColors } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  text: string;
  role: 'radio' | 'checkbox';
  isChosen: boolean;
  /** Without it there is nothing to choose. */
  onPress?: () => void;
}

/** Filled when chosen, else outlined. It takes presses over the whole height of its line. */
export function Chip({ text, role, isChosen, onPress }: Props) {
  return (
    <AppTouchable
      touchableNeutral
      role={role}
      aria-checked={isChosen}
      disabled={!onPress}
      style={[outlines.chipLine, styles.place]}
      onPress={onPress}
    >
      <View style={[outlines.chip, styles.pill, isChosen && styles.chosen]}>
        <AppText
          type={TextType.SSEMIBOLD}
          numberOfLines={1}
          maxFontSizeMultiplier={1.4}
          style={isChosen ? styles.chosenText : styles.text}
        >
          {text}
        </AppText>
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const { chosen, other } = choiceColors({ box: Theme.WHITE, text: bodyTextColor() });

const styles = AppStyleSheet.create({
  place: { maxWidth: '100%', justifyContent: 'center' },
  pill: {
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Theme.SILVER,
    backgroundColor: other.box,
  },
  chosen: { borderColor: chosen.box, backgroundColor: chosen.box },
  text: { color: other.text },
  chosenText: { color: chosen.text },
});
