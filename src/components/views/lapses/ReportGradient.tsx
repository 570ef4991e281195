import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { mirrored } from '@/components/images/mirrored';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A band in the colours of the reports. */
export const ReportGradient = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[style, styles.band]}>
    <LinearGradient
      colors={[Theme.METRICS_REPORT_GRADIENT_COLOR_1, Theme.METRICS_REPORT_GRADIENT_COLOR_2]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[StyleSheet.absoluteFill, mirrored(true)]}
    />
    {children}
  </View>
);

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({ band: { overflow: 'hidden' } });
