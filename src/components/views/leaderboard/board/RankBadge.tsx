import { StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { accentOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  rank?: number | null;
  /** Accent digits on white, for a place on the accent colour. */
  isInverted?: boolean;
}

export const RANK_BADGE_SIZE = 25;

/** Somebody's rank in a circle, which grows sideways from four digits on. */
export function RankBadge({ rank, isInverted }: Props) {
  const background = isInverted ? Theme.WHITE : Theme.ACCENTCOLOR;
  const color = isInverted ? accentOn(Theme.WHITE) : whiteIfVisibleOn(background);
  return (
    <View style={[styles.badge, { backgroundColor: background }]}>
      <AppText
        type={rank && rank > 100 ? TextType.XXSBOLD : TextType.XSBOLD}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={{ color }}
      >
        {rank || '-'}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  badge: {
    minWidth: RANK_BADGE_SIZE,
    height: RANK_BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: RANK_BADGE_SIZE / 2,
  },
});
