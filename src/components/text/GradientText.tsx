import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Stop, Text } from 'react-native-svg';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppText, type TextType } from './AppText';
import { fontScale } from './fontScale';
import { stylesOfType } from './textTypes';

interface Props {
  type: TextType;
  children: string;
}

/** Where the letters stand in their line, in font sizes from its top. */
const BASELINE = 1.03;
const TOP_OF_DIGITS = 0.3;

/** A figure on one line, painted from top to bottom in the edition's gradient. */
export function GradientText({ type, children }: Props) {
  const id = `gradient${useId().replace(/\W/g, '')}`;
  const { fontFamily, fontSize = 0 } = StyleSheet.flatten(stylesOfType(type).font);
  const size = fontSize * fontScale();
  const [top, bottom] = Theme.APP_GRADIENT;

  return (
    <View>
      {/* The drawing can't measure itself: this text gives it its room, and is what a screen reader reads. */}
      <AppText type={type} numberOfLines={1} style={styles.unseen}>
        {children}
      </AppText>
      <View aria-hidden style={styles.drawing}>
        <Svg width="100%" height="100%">
          <LinearGradient
            id={id}
            gradientUnits="userSpaceOnUse"
            x1={0}
            x2={0}
            y1={size * TOP_OF_DIGITS}
            y2={size * BASELINE}
          >
            <Stop offset={0} stopColor={top} />
            <Stop offset={1} stopColor={bottom} />
          </LinearGradient>
          <Text
            x="50%"
            y={size * BASELINE}
            textAnchor="middle"
            fontFamily={fontFamily}
            fontSize={size}
            fill={`url(#${id})`}
          >
            {children}
          </Text>
        </Svg>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  unseen: { opacity: 0 },
  // Wider than the text, since the two are set by different hands.
  drawing: { position: 'absolute', top: 0, bottom: 0, start: -8, end: -8, pointerEvents: 'none' },
});
