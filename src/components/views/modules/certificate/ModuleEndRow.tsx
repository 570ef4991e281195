import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  glyph: GlyphName;
  text: string;
  /** On a button at the end, in place of the arrow. */
  buttonText?: string;
  isBusy?: boolean;
  onPress?: () => void;
}

/** What follows the module's work: its survey, or its certificate. */
export function ModuleEndRow({ glyph, text, buttonText, isBusy = false, onPress }: Props) {
  return (
    <AppTouchable
      aria-label={buttonText ? `${text} ${buttonText}` : text}
      aria-busy={isBusy}
      disabled={isBusy}
      style={styles.row}
      onPress={() => onPress?.()}
    >
      <View style={styles.cell}>
        <Glyph name={glyph} color={onBrand} />
      </View>
      <View style={styles.words}>
        <AppText
          type={TextType.SEMIBOLD}
          numberOfLines={linesInLargeFont(buttonText ? 4 : 2)}
          style={styles.text}
        >
          {text}
        </AppText>
        {!!buttonText && (
          <AppText type={TextType.SSEMIBOLD} style={styles.button}>
            {buttonText}
          </AppText>
        )}
      </View>
      {!buttonText && (
        <View style={styles.end}>
          {isBusy ? (
            <ActivityIndicator aria-hidden color={onBrand} />
          ) : (
            <Glyph name={AppImages.rightArrowSVG} size={16} color={onBrand} directionSense />
          )}
        </View>
      )}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = AppStyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  cell: { ...centred, width: 56, backgroundColor: addAlphaToColor(Theme.BLACK, 0.12) },
  // The button goes below the text when they don't fit side by side.
  words: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 130, color: onBrand },
  end: { ...centred, width: 44 },
  button: {
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    overflow: 'hidden',
    textAlign: 'center',
    color: brandOn(Theme.WHITE),
    backgroundColor: Theme.WHITE,
  },
});
