import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { CoachedMetric } from './CoachingCreationView';

export const CoachingMetricTags = ({ metrics }: { metrics: CoachedMetric[] }) => (
  <View style={styles.section}>
    <AppText type={TextType.SEMIBOLD}>{texts().coach.creation.metricsListTitle}</AppText>
    <View style={styles.tags}>
      {metrics.map(({ metricId, metricName }) => (
        <TagView key={metricId} text={metricName ?? ''} textType={TextType.SNORMAL} ctrStyle={styles.tag} />
      ))}
    </View>
  </View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  section: { gap: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: { borderWidth: 1, borderColor: Theme.BORDER2, backgroundColor: Theme.WHITE },
});
