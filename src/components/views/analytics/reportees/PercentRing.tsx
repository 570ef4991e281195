import { View } from 'react-native';

import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A percentage over its name, in the colour of how good it is. */
export const PercentRing = ({ percent, label }: { percent: number; label: string }) => (
  <View style={styles.figure}>
    <ProgressIndicator
      progress={percent}
      size={60}
      thickness={6}
      showsTick={false}
      animated={false}
      textSize={TextType.SBOLD}
      filledColor={AppConfig.getProgressBarColor(percent)}
      accessibilityLabel={label}
    />
    <AppText type={TextType.XSNORMAL} numberOfLines={1} style={styles.label}>
      {label}
    </AppText>
  </View>
);

const styles = AppStyleSheet.create({
  figure: { alignItems: 'center', gap: 4 },
  label: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
