import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import {
  CommonStyles,
  commonHeaderBackgroundColor,
  commonHeaderTintColor,
} from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

/** One height for every header, so that the bar doesn't jump between screens. */
export const HEADER_HEIGHT = 44;

interface Props {
  title?: string;
  /** `HeaderButton`s. */
  start?: ReactNode;
  end?: ReactNode;
}

export function ScreenHeader({ title, start, end }: Props) {
  const insets = useSafeAreaInsets();
  const sides = Math.max(insets.left, insets.right) + 4;
  return (
    <View style={[styles.header, { paddingTop: insets.top, paddingHorizontal: sides }]}>
      <AppStatusBar />
      <View style={styles.row}>
        <View style={styles.side}>{start}</View>
        {!!title && (
          <AppText type={TextType.LBOLD} role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
        )}
        <View style={[styles.side, styles.end]}>{end}</View>
      </View>
    </View>
  );
}

interface ButtonProps {
  glyph: GlyphName;
  label: string;
  onPress: () => void;
}

export function HeaderButton({ glyph, label, onPress }: ButtonProps) {
  return (
    <AppTouchable
      borderLessRipple
      aria-label={label}
      onPress={onPress}
      style={CommonStyles.topBarButtonContainer}
    >
      <Glyph name={glyph} size={24} color={commonHeaderTintColor} directionSense />
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  header: { backgroundColor: commonHeaderBackgroundColor },
  row: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, minWidth: HEADER_HEIGHT, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: { flexShrink: 1, color: commonHeaderTintColor, letterSpacing: -0.4 },
});
