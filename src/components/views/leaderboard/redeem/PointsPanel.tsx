import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { TagView } from '@/components/labels/TagView';
import { READING_WIDTH } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import { PanelTitle } from './PanelTitle';
import { pointsText } from './pointsText';
import { Sparkles, type SparkleLayout } from './Sparkles';

interface Props {
  title: string;
  titleStart?: number;
  illustration: IllustrationKey;
  sparkles: SparkleLayout;
  redeemedPoints: number;
  /** The box with the points. */
  children: ReactNode;
  /** Above and below what has been redeemed. */
  hint?: ReactNode;
  note?: ReactNode;
}

const POINTS_DISPLAY_HEIGHT = 231;

/** The coloured panel above the ranks: a picture at the start, the points at the end. */
export function PointsPanel(props: Props) {
  const width = Math.min(useWindowDimensions().width, READING_WIDTH);
  const { leaderBoard } = texts();
  return (
    <LinearGradient
      {...gradient}
      start={{ x: isRTL() ? 1 : 0, y: 0 }}
      end={{ x: isRTL() ? 0 : 1, y: 0 }}
      style={styles.panel}
    >
      <Sparkles {...props.sparkles} />
      <PanelTitle text={props.title} width={width} start={props.titleStart} />
      <View style={styles.content}>
        <SvgImage source={props.illustration} containerStyle={styles.picture} />
        <View style={styles.points}>
          {props.children}
          {props.hint}
          <TagView
            text={`${leaderBoard.redeemedText} ${pointsText(props.redeemedPoints)}`}
            ctrStyle={styles.tag}
            textStyle={styles.tagText}
          />
          {props.note}
        </View>
      </View>
    </LinearGradient>
  );
}

const { Theme } = CurrentTheme;

const gradient = {
  colors: [Theme.METRICS_REPORT_GRADIENT_COLOR_2, Theme.METRICS_REPORT_GRADIENT_COLOR_1],
} as const;

const styles = StyleSheet.create({
  panel: { minHeight: POINTS_DISPLAY_HEIGHT, paddingBottom: 12 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', gap: 8, paddingHorizontal: 16 },
  picture: { flexShrink: 0 },
  points: { flex: 1, alignItems: 'center', gap: 8 },
  tag: { alignSelf: 'center', backgroundColor: Theme.TAGBG },
  tagText: { color: Theme.NEUTRALCOLOR },
});
