import { useState } from 'react';
import { Animated, type LayoutChangeEvent, ScrollView, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, type AppTextProps, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { KpiHistory, Week } from './kpiHistory';
import { KpiName } from './KpiName';
import type { Strip } from './useStrip';

// The columns grow with the font as far as a phone has room for them.
const LARGEST_FONT = 1.3;
const growth = Math.min(LARGEST_FONT, Math.max(1, fontScale()));
const WEEK_WIDTH = 90 * growth;
const NAMES_WIDTH = { atStart: 150 * growth, scrolled: 120 * growth };
const BUTTON_SIZE = 36;
const ROW_PADDING = 16;

/** The names stand still, and the weeks scroll past them. */
export function WeeklyTable({ history: { kpis, weeks }, strip }: { history: KpiHistory; strip: Strip }) {
  // A name can take several lines. The figures beside it have no way to know.
  const [heights, setHeights] = useState<Record<string, number>>({});
  const { metrics, common } = texts();

  const rows = [
    {
      key: 'heading',
      style: styles.heading,
      name: <Bold uppercase>{metrics.kpi}</Bold>,
      figureOf: ({ number }: Week) => (
        <Bold uppercase>{stringTemplateParser(metrics.weekWithCount, { count: number })}</Bold>
      ),
    },
    ...kpis.map((kpi) => ({
      key: String(kpi.metricId),
      style: styles.line,
      name: (
        <KpiName kpi={kpi} type={TextType.SNORMAL} numberOfLines={3} maxFontSizeMultiplier={LARGEST_FONT} />
      ),
      figureOf: ({ figures }: Week) => (
        <AppText numberOfLines={1} maxFontSizeMultiplier={LARGEST_FONT} style={styles.figure}>
          {figures.get(kpi.metricId)}
        </AppText>
      ),
    })),
    {
      key: 'total',
      style: styles.total,
      name: <Bold>{metrics.totalScore}</Bold>,
      figureOf: ({ total }: Week) => <Bold>{total ?? '-'}</Bold>,
    },
  ];

  const cellStyle = ({ key, style }: (typeof rows)[number]) => [
    styles.cell,
    style,
    { height: Math.max(TOUCH_TARGET, Math.ceil(heights[key] ?? 0) + ROW_PADDING) },
  ];

  return (
    <View style={styles.table}>
      <Animated.View style={{ width: strip.following(100, [NAMES_WIDTH.atStart, NAMES_WIDTH.scrolled]) }}>
        {rows.map((row) => (
          <View key={row.key} style={cellStyle(row)}>
            <View
              style={styles.name}
              onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) =>
                setHeights((known) => ({ ...known, [row.key]: layout.height }))
              }
            >
              {row.name}
            </View>
          </View>
        ))}
      </Animated.View>

      {weeks.length === 0 ? (
        <AppText style={styles.nothing}>{common.emptyView.noDataFound}</AppText>
      ) : (
        <ScrollView {...strip.stripProps}>
          {weeks.map((week) => (
            <View key={week.day} style={styles.week}>
              {rows.map((row) => (
                <View key={row.key} style={[cellStyle(row), styles.centred]}>
                  {row.figureOf(week)}
                </View>
              ))}
            </View>
          ))}
        </ScrollView>
      )}

      {weeks.length > 3 && (
        <Animated.View
          style={[
            styles.onwards,
            !strip.isAtStart && styles.gone,
            { opacity: strip.following(40, [1, 0]), transform: [{ scale: strip.following(70, [1, 0.7]) }] },
          ]}
        >
          <AppTouchable
            touchableNeutral
            aria-label={common.next}
            hitSlop={hitSlopFor(TOUCH_TARGET, BUTTON_SIZE)}
            style={styles.onwardsButton}
            onPress={() => strip.scrollTo(2 * WEEK_WIDTH)}
          >
            <Glyph
              directionSense
              name={AppImages.rightArrowSVG}
              size={16}
              color={whiteIfVisibleOn(Theme.PRIMARYCOLOR)}
            />
          </AppTouchable>
        </Animated.View>
      )}
    </View>
  );
}

const Bold = (text: AppTextProps) => (
  <AppText {...text} type={TextType.SSEMIBOLD} numberOfLines={1} maxFontSizeMultiplier={LARGEST_FONT} />
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  table: { flexDirection: 'row', marginTop: 16 },
  cell: { justifyContent: 'center' },
  centred: { alignItems: 'center', paddingHorizontal: 4 },
  heading: { backgroundColor: Theme.PALEGREY },
  line: { borderBottomWidth: 1, borderColor: Theme.BORDER },
  total: { borderTopWidth: 4, borderColor: Theme.ACCENTCOLOR },
  // Laid out for the narrow column, or the words would leap to other lines while it narrows.
  name: { width: NAMES_WIDTH.scrolled, paddingStart: 16, paddingEnd: 4 },
  week: { width: WEEK_WIDTH },
  figure: { color: Theme.BLACK },
  nothing: { flex: 1, alignSelf: 'center', textAlign: 'center', padding: 16 },
  onwards: { position: 'absolute', end: 8, top: '50%', marginTop: -BUTTON_SIZE / 2 },
  gone: { pointerEvents: 'none' },
  onwardsButton: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.PRIMARYCOLOR,
    boxShadow: `0 1px 6px ${Theme.SHADOW_COLOR}`,
  },
});
