import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Line, LinearGradient, Path, Stop } from 'react-native-svg';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, type AppTextProps, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { dirProps, textEnd } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type ChartPoint, chartScale } from './chartScale';

type Series = (number | undefined)[];

const HEIGHT = 200;
const LABEL_HEIGHT = 20;
const frame = { width: 500, height: HEIGHT, inset: { top: 10, bottom: 10, left: 15, right: 20 } };

/** The numbers beside the drawing, which stay while it scrolls. */
export function TrendAxis({ series }: { series: Series }) {
  const { ticks, yOf } = chartScale(series, frame);
  return (
    <View aria-hidden style={styles.axis}>
      {ticks.map((tick) => (
        <Label key={tick} style={[styles.tick, { top: yOf(tick) - LABEL_HEIGHT / 2 }]}>
          {tick}
        </Label>
      ))}
    </View>
  );
}

interface Props {
  series: Series;
  labels: string[];
  /** Of the series, for screen readers. */
  name: string;
  onPress: (index: number) => void;
}

/** It reads from left to right in every language. */
export function TrendDrawing({ series, labels, name, onPress }: Props) {
  const { ticks, step, xOf, yOf, points, lines } = chartScale(series, frame);
  const gradientId = useId();
  const pressWidth = Math.min(TOUCH_TARGET, step);
  // Sixteen weeks leave no room for as many names.
  const labelEvery = Math.ceil(WEEK_WIDTH / step);

  return (
    <View {...dirProps('ltr', styles.drawing)}>
      <Svg width={frame.width} height={HEIGHT}>
        <LinearGradient id={gradientId} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={Theme.GRAPH_LINE} stopOpacity={0.3} />
          <Stop offset="0.9" stopColor={Theme.GRAPH_LINE} stopOpacity={0} />
        </LinearGradient>
        {ticks.map((tick) => (
          <Line key={tick} x1={0} x2={frame.width} y1={yOf(tick)} y2={yOf(tick)} stroke={Theme.BORDER} />
        ))}
        {lines.map((line) => (
          <Path key={`area ${line[0]?.index}`} d={areaUnder(line)} fill={`url(#${gradientId})`} />
        ))}
        {lines.map((line) => (
          <Path
            key={`line ${line[0]?.index}`}
            d={pathOf(line)}
            fill="none"
            stroke={Theme.GRAPH_LINE}
            strokeWidth={2}
            strokeLinejoin="round"
          />
        ))}
        {points.filter(isMarked).map(({ index, x, y }) => (
          <Circle
            key={`ring ${index}`}
            cx={x}
            cy={y}
            r={6}
            fill="none"
            stroke={Theme.GRAPH_LINE}
            strokeWidth={3}
            strokeOpacity={0.5}
          />
        ))}
        {points.filter(isMarked).map(({ index, x, y }) => (
          <Circle key={`dot ${index}`} cx={x} cy={y} r={4} fill={Theme.GRAPH_LINE} />
        ))}
      </Svg>

      {points.filter(isMarked).map(({ index, x, y, value }) => (
        <AppTouchable
          key={index}
          noFeedback
          aria-label={`${name}, ${labels[index]}: ${value}`}
          style={[styles.press, { width: pressWidth, start: x - pressWidth / 2, top: y - TOUCH_TARGET / 2 }]}
          onPress={() => onPress(index)}
        />
      ))}
      {labels.map((label, index) =>
        index % labelEvery === 0 ? (
          <Label key={index} style={[styles.week, { start: xOf(index) - WEEK_WIDTH / 2 }]}>
            {label}
          </Label>
        ) : null,
      )}
    </View>
  );
}

const Label = (text: AppTextProps) => (
  <AppText
    {...text}
    type={TextType.XSTHIN}
    lineHeight={LABEL_HEIGHT}
    numberOfLines={1}
    maxFontSizeMultiplier={1.2}
  />
);

/** A score of 0 is a point of the line, and no more. */
const isMarked = ({ value }: ChartPoint) => value !== 0;

const pathOf = (line: ChartPoint[]) => `M${line.map(({ x, y }) => `${x} ${y}`).join('L')}`;

function areaUnder(line: ChartPoint[]) {
  const foot = HEIGHT - frame.inset.bottom;
  return `${pathOf(line)}L${line.at(-1)?.x} ${foot}L${line[0]?.x} ${foot}Z`;
}

const { Theme } = CurrentTheme;
const WEEK_WIDTH = 40;

const styles = AppStyleSheet.create({
  axis: { width: 44, height: HEIGHT },
  tick: { ...textEnd, position: 'absolute', start: 0, end: 8, color: Theme.WISTERIA },
  drawing: { width: frame.width, height: HEIGHT + 10 + LABEL_HEIGHT },
  press: { position: 'absolute', height: TOUCH_TARGET },
  week: {
    position: 'absolute',
    top: HEIGHT + 10,
    width: WEEK_WIDTH,
    textAlign: 'center',
    color: Theme.WISTERIA,
  },
});
