import type { StyleProp, ViewStyle } from 'react-native';

import { Glyph, type GlyphProps } from '@/components/images/Glyph';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

interface Props extends Partial<Pick<GlyphProps, 'name' | 'size' | 'color'>> {
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress: () => void;
}

/** The cross in the corner of a dialogue. */
export function CloseButton({ name = AppImages.cancelSVG, style, disabled, onPress, ...glyph }: Props) {
  return (
    <AppTouchable
      borderLessRipple
      aria-label={texts().common.closeText}
      disabled={disabled}
      style={[CommonStyles.topBarButtonContainer, style]}
      onPress={() => onPress()}
    >
      <Glyph name={name} {...glyph} />
    </AppTouchable>
  );
}
