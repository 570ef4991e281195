import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  glyph: GlyphName;
  text: string;
  isBusy?: boolean;
  onPress?: () => void;
}

/** What follows the activities: the module's survey, or its certificate. */
export function ModuleEndRow({ glyph, text, isBusy = false, onPress }: Props) {
  return (
    <AppTouchable
      useForeground
      aria-label={text}
      aria-busy={isBusy}
      disabled={isBusy}
      style={styles.row}
      onPress={() => onPress?.()}
    >
      <View style={styles.cell}>
        <Glyph name={glyph} color={onBrand} />
      </View>
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.text}>
        {text}
      </AppText>
      <View style={styles.end}>
        {isBusy ? (
          <ActivityIndicator aria-hidden color={onBrand} />
        ) : (
          <Glyph name={AppImages.rightArrowSVG} size={16} color={onBrand} directionSense />
        )}
      </View>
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
  text: { flex: 1, alignSelf: 'center', paddingStart: 12, paddingVertical: 8, color: onBrand },
  end: { ...centred, width: 44 },
});
