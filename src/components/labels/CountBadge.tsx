import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { stylesOfType } from '@/components/text/textTypes';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const SIZE = 14;
/** A digit's width, as a share of the font size. */
const DIGIT_WIDTH = 0.6;

interface Props {
  /** 0 or none gives a bare dot. */
  count?: number;
  textType?: TextType;
  textStyle?: StyleProp<TextStyle>;
  /** The number is one point smaller. */
  oddSize?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A dot on the top end corner of its parent, with a number in it. Touches pass through. */
export const CountBadge = memo(function CountBadge({
  count = 0,
  textType = TextType.XXSBOLD,
  textStyle,
  oddSize,
  containerStyle,
}: Props) {
  const badge = StyleSheet.flatten<ViewStyle>([styles.badge, containerStyle]);
  return (
    <View style={[badge, count >= 10 && widenedFor(count, textType)]}>
      {count > 0 && (
        <AppText
          type={textType}
          oddSize={oddSize}
          numberOfLines={1}
          allowFontScaling={false}
          style={[{ color: whiteIfVisibleOn(badge.backgroundColor) }, textStyle]}
        >
          {count}
        </AppText>
      )}
    </View>
  );
});

/** Worked out, because layout would never let the badge be wider than its icon. It grows to both sides. */
function widenedFor(count: number, textType: TextType): ViewStyle {
  const moreDigits = String(count).length - 1;
  const growth = Math.ceil((moreDigits * DIGIT_WIDTH * stylesOfType(textType).font.fontSize) / 2);
  return { minWidth: SIZE + 2 * growth, marginEnd: -growth };
}

const styles = AppStyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CurrentTheme.Theme.ACCENTCOLOR,
    pointerEvents: 'none',
  },
});
