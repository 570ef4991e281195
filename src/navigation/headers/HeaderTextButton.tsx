import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { contrastRatio } from '@/theme/contrast';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { HEADER_FONT_SCALE, useHeaderTint } from './HeaderButton';

interface Props {
  title: string;
  onPress?: () => void;
  glyph?: GlyphName;
  /** Used where it can be read on the edition's bar; elsewhere the header's tint stays. */
  color?: string;
  /** Paler: there is nothing to do yet, though a press still reaches the screen. */
  isIdle?: boolean;
  disabled?: boolean;
  /** A spinner stands in the title's place, and takes no presses. */
  isBusy?: boolean;
  testID?: string;
}

export function HeaderTextButton({ title, onPress, glyph, color, isIdle, disabled, isBusy, testID }: Props) {
  const tint = useHeaderTint();
  const shown = color && contrastRatio(CommonStyles.headerStyle.backgroundColor, color) >= 3 ? color : tint;

  return (
    <AppButton
      buttonNeutral
      highlight={false}
      title={title}
      textType={TextType.SEMIBOLD}
      textStyle={{ color: shown }}
      maxFontSizeMultiplier={HEADER_FONT_SCALE}
      fontIcon
      image={glyph}
      tintColor={shown}
      showSpinner={isBusy}
      spinnerColor={shown}
      disabled={disabled || isBusy}
      testID={testID}
      onPress={() => onPress?.()}
      containerStyle={[styles.button, (disabled || isIdle) && styles.pale]}
    />
  );
}

const styles = AppStyleSheet.create({
  button: {
    height: TOUCH_TARGET,
    minWidth: TOUCH_TARGET,
    maxWidth: 160,
    paddingHorizontal: 12,
    gap: 5,
    backgroundColor: CurrentTheme.Theme.TRANSPARENT,
  },
  pale: { opacity: 0.6 },
});
