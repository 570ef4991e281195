import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface SelectorBoxProps {
  /** What is chosen. Nothing yet: `placeholder`. */
  text?: string | null;
  placeholder?: string;
  /** What is being chosen, for screen readers. */
  label?: string;
  /** A box stands among the fields of a form, a pill beside a heading or over a list. */
  shape?: 'box' | 'pill';
  /** In front of the text. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows what is chosen, and lets it be chosen anew. */
export function SelectorBox({
  text,
  placeholder = '',
  label,
  shape = 'box',
  children,
  style,
  testID,
  onPress,
}: SelectorBoxProps & { onPress: () => void }) {
  const isPill = shape === 'pill';
  const shown = text || placeholder;
  return (
    <AppTouchable
      touchableNeutral
      testID={testID}
      aria-label={label && label !== shown ? `${label}, ${shown}` : shown}
      hitSlop={isPill ? hitSlopFor(TOUCH_TARGET, PILL_HEIGHT) : undefined}
      style={[CommonStyles.fieldBox, isPill && styles.pill, style]}
      onPress={onPress}
    >
      {children}
      <AppText
        type={isPill ? TextType.SMEDIUM : TextType.NORMAL}
        numberOfLines={isPill ? 1 : linesInLargeFont(3)}
        style={[styles.text, !text && styles.placeholder]}
      >
        {shown}
      </AppText>
      <Glyph name={AppImages.downArrowSVG} size={16} />
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const PILL_HEIGHT = 36;

const styles = AppStyleSheet.create({
  pill: { minHeight: PILL_HEIGHT, borderRadius: TOUCH_TARGET / 2, borderColor: Theme.BORDER2 },
  // Not `flex`: a pill may be as wide as its text.
  text: { flexGrow: 1, flexShrink: 1, paddingVertical: 4 },
  placeholder: { color: Theme.TEXTCOLORNINE },
});
