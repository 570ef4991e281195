import { StyleSheet, View } from 'react-native';
import Svg, { Text } from 'react-native-svg';

import { AppText, TextType } from '@/components/text/AppText';
import { lineHeightFor, stylesOfType } from '@/components/text/textTypes';
import { isRTL } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  text: string;
  /** The panel's. */
  width: number;
  /** Where the title begins; without it, the title is centred. */
  start?: number;
}

const SIZE = 22;
const SPACING = 2;
const MARGIN = 16;
/** What a letter takes on average, and where letters stand in their line, in font sizes. */
const LETTER_WIDTH = 0.66;
const BASELINE = 1.03;
/** How far each echo lies above the next. */
const ECHO = 10;

/** Yellow letters with two faint echoes above them. A long title is set smaller. */
export function PanelTitle({ text, width, start }: Props) {
  const room = width - MARGIN - (start ?? MARGIN);
  const fontSize = Math.min(SIZE, (room / text.length - SPACING) / LETTER_WIDTH);
  // Arabic letters hang together.
  const letterSpacing = isRTL() ? 0 : SPACING;
  const { fontFamily } = StyleSheet.flatten(stylesOfType(TextType.BOLD).font);
  const letters = { x: '50%', textAnchor: 'middle', fontFamily, fontSize, letterSpacing } as const;
  const baseline = 2 * ECHO + fontSize * BASELINE;

  return (
    <View
      style={[
        styles.title,
        { height: 2 * ECHO + lineHeightFor(fontSize) },
        start === undefined ? styles.centred : { marginStart: start },
      ]}
    >
      {/* The drawing can't measure itself: this text gives it its room, and is what a screen reader reads. */}
      <AppText
        role="heading"
        type={TextType.BOLD}
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        style={[styles.unseen, { fontSize, letterSpacing }]}
      >
        {text}
      </AppText>
      <View aria-hidden style={styles.drawing}>
        <Svg width="100%" height="100%">
          {[0.1, 0.2].map((opacity, echo) => (
            <Text
              key={echo}
              {...letters}
              y={baseline - (2 - echo) * ECHO}
              fill="none"
              stroke={Theme.WHITE}
              strokeOpacity={opacity}
            >
              {text}
            </Text>
          ))}
          <Text {...letters} y={baseline} fill={Theme.LEADERBOARD_POINTS_YELLOW}>
            {text}
          </Text>
        </Svg>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  title: { alignSelf: 'flex-start', paddingTop: 2 * ECHO },
  centred: { alignSelf: 'center' },
  unseen: { opacity: 0 },
  // Wider than the text, since the two are set by different hands.
  drawing: { position: 'absolute', top: 0, bottom: 0, start: -8, end: -8, pointerEvents: 'none' },
});
