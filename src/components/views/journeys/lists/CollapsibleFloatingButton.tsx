import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  source: GlyphName;
  title: string;
  /** Leaves only the glyph. */
  shouldCollapse: boolean;
  onPress: () => void;
}

const HEIGHT = 42;

/** A list's main action, over its lower corner. */
export function CollapsibleFloatingButton({ source, title, shouldCollapse, onPress }: Props) {
  return (
    <View style={styles.place}>
      <AppTouchable aria-label={title} hitSlop={hitSlopFor(HEIGHT)} style={styles.button} onPress={onPress}>
        <Glyph name={source} size={16} color={tint} />
        {!shouldCollapse && (
          <AppText type={TextType.SEMIBOLD} style={{ color: tint }}>
            {title}
          </AppText>
        )}
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;
const tint = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  place: {
    position: 'absolute',
    bottom: 40,
    end: 40,
    borderRadius: HEIGHT / 2,
    backgroundColor: Theme.WHITE,
    boxShadow: `0 3px 8px ${Theme.SHADOW2}`,
  },
  button: {
    minWidth: HEIGHT,
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    paddingHorizontal: 13,
    overflow: 'hidden',
    borderRadius: HEIGHT / 2,
    backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.1),
  },
});
