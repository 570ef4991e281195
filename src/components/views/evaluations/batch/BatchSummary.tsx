import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { textsOfBatch } from './batchTexts';

export function BatchSummary({ batch }: { batch: BatchToComplete }) {
  const { name, timeLabel, time } = textsOfBatch(batch);
  return (
    <View style={styles.summary}>
      <AppText>{name}</AppText>
      <View style={styles.time}>
        <AppText type={TextType.SNORMAL} style={styles.quiet}>
          {timeLabel}
        </AppText>
        <AppText type={TextType.SNORMAL} style={[styles.quiet, styles.dates]}>
          {time}
        </AppText>
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  summary: { gap: 4 },
  time: { flexDirection: 'row', gap: 4 },
  quiet: { color: CurrentTheme.Theme.NEUTRALCOLOR },
  dates: { flex: 1 },
});
