import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type KpiHistory, seriesOf, TOTAL_SCORE } from './kpiHistory';
import { Picker } from './Picker';
import { TrendAxis, TrendDrawing } from './TrendDrawing';
import { useStrip } from './useStrip';

/** How one figure has moved over the weeks. Nothing where none of them is a number. */
export function TrendChart({ history: { kpis, weeks } }: { history: KpiHistory }) {
  const [askedId, setAskedId] = useState(TOTAL_SCORE);
  const strip = useStrip();
  const { metrics, common } = texts();

  const choices = [
    { id: TOTAL_SCORE, display: metrics.totalScore },
    ...kpis.map(({ metricId, metricName }) => ({ id: metricId ?? 0, display: metricName ?? '' })),
  ];
  // Other weeks can bring other KPIs.
  const chosen = choices.find(({ id }) => id === askedId) ?? { id: TOTAL_SCORE, display: metrics.totalScore };
  const series = seriesOf(weeks, chosen.id);
  const hasNumbers = (id: number) => seriesOf(weeks, id).some((value) => value !== undefined);
  if (!choices.some(({ id }) => hasNumbers(id))) return null;

  const labels = weeks.map(({ number }) => `Wk ${number}`);
  const tell = (index: number) =>
    AppAlert.show({
      title: `The ${chosen.display} on ${labels[index]} is ${series[index]}`,
      positiveText: common.okayText,
    });

  return (
    <View style={styles.section}>
      <Picker
        title={metrics.totalScoreAcrossMonths}
        choices={choices}
        chosenId={chosen.id}
        buttonStyle={styles.picker}
        onChoose={(id) => {
          strip.scrollTo(0);
          setAskedId(id);
        }}
      />
      {hasNumbers(chosen.id) ? (
        <View style={styles.chart}>
          <TrendAxis series={series} />
          <ScrollView {...strip.stripProps}>
            <TrendDrawing series={series} labels={labels} name={chosen.display} onPress={tell} />
          </ScrollView>
          <Animated.View style={[styles.fade, { opacity: strip.following(50, [1, 0]) }]}>
            <LinearGradient {...fade} style={StyleSheet.absoluteFill} />
          </Animated.View>
        </View>
      ) : (
        <AppText style={styles.nothing}>{common.emptyView.noDataFound}</AppText>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const fade = {
  colors: [addAlphaToColor(Theme.WHITE, 0.01), Theme.WHITE],
  start: { x: isRTL() ? 1 : 0, y: 0 },
  end: { x: isRTL() ? 0 : 1, y: 0 },
} as const;

const styles = AppStyleSheet.create({
  section: { marginTop: 32, gap: 16 },
  picker: { width: 150 },
  chart: { flexDirection: 'row' },
  fade: { position: 'absolute', top: 0, bottom: 0, end: 0, width: 100, pointerEvents: 'none' },
  nothing: { padding: 16 },
});
