import { createContext, use } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

const { Theme } = CurrentTheme;

/** What lies behind a header's buttons: the brand's colour, the page's, or whatever the screen shows. */
export type HeaderTone = 'brand' | 'light' | 'clear';
export const HeaderToneContext = createContext<HeaderTone>('brand');

const TINTS = {
  brand: commonHeaderTintColor,
  light: visibleAnywhere(Theme.NEUTRALCOLOR),
  clear: Theme.WHITE,
};
export const useHeaderTint = () => TINTS[use(HeaderToneContext)];

/** The bar doesn't grow with the system's font: this much still fits. */
export const HEADER_FONT_SCALE = 1.4;

interface Props {
  glyph: GlyphName;
  label: string;
  /** Missing for the moment before the screen has set its callback: a press then does nothing. */
  onPress?: () => void;
  size?: number;
  disabled?: boolean;
  /** A spinner stands in the glyph's place, and takes no presses. */
  isBusy?: boolean;
  testID?: string;
}

export function HeaderButton({ glyph, label, onPress, size = 24, disabled, isBusy, testID }: Props) {
  const tint = useHeaderTint();
  const isOverContent = use(HeaderToneContext) === 'clear';

  return (
    <AppTouchable
      borderLessRipple
      aria-label={label}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      testID={testID}
      onPress={() => onPress?.()}
      style={CommonStyles.topBarButtonContainer}
    >
      <View style={[isOverContent && styles.disc, disabled && styles.disabled]}>
        {isBusy ? (
          <ActivityIndicator aria-hidden color={tint} />
        ) : (
          <Glyph name={glyph} size={size} color={tint} directionSense={glyph === AppImages.backSVG} />
        )}
      </View>
    </AppTouchable>
  );
}

export const HeaderBackButton = (props: Pick<Props, 'onPress' | 'size' | 'disabled'>) => (
  <HeaderButton glyph={AppImages.backSVG} label={texts().common.backText} {...props} />
);

const styles = AppStyleSheet.create({
  // A white glyph must show over a white document too.
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.45),
  },
  disabled: { opacity: 0.6 },
});
