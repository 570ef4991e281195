import { View } from 'react-native';

import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';

/** A percentage and what it measures, in the colour of how good it is. */
export const AnalyticsProgressRing = ({ value, label }: { value: number; label: string }) => (
  <View style={styles.ring}>
    <ProgressIndicator
      progress={value}
      size={50}
      thickness={6}
      textSize={TextType.XSBOLD}
      showsTick={false}
      animated={false}
      filledColor={AppConfig.getProgressBarColor(value)}
      accessibilityLabel={label}
    />
    <AppText type={TextType.SNORMAL} style={styles.label}>
      {label}
    </AppText>
  </View>
);

const styles = AppStyleSheet.create({
  ring: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
});
