import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale, linesInLargeFont } from '@/components/text/fontScale';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  icon: GlyphName;
  /** "-" where there is none; nothing where the label says it all. */
  value?: number | string;
  label: string;
}

/** One figure of a card. */
export const AnalyticsValueItem = ({ icon, value = '', label }: Props) => (
  <View style={[styles.item, (fontScale() > 1.4 || hasLongWord(label)) && styles.wholeLine]}>
    <Glyph name={icon} size={22} />
    <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)} style={styles.text}>
      {value === '' ? null : <AppText type={TextType.BOLD}>{value}</AppText>}
      {value === '' ? label : ` ${label}`}
    </AppText>
  </View>
);

/** Half a line would break it in the middle, as "Durchschnittspunktzahl". */
const hasLongWord = (label: string) => label.split(/\s/).some((word) => word.length > 16);

/** A card's figures, two to a line unless the font is too large for that. */
export const AnalyticsFigures = ({ children }: { children: ReactNode }) => (
  <View style={styles.figures}>{children}</View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 10 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '40%',
  },
  wholeLine: { flexBasis: '100%' },
  text: { flex: 1, color: Theme.NEUTRALCOLOR },
});
