import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { Bars } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { moment } from '@/core/base/dates';
import { emptyFn } from '@/core/base/emptyFn';

import { dayKey } from './calendarDays';
import { FoldingCalendar } from './FoldingCalendar';

const DAYS = 4;

/** This month, which needs no answer, and the days below it in outline. */
export const AgendaPlaceholder = () => (
  <WaitingView style={styles.page}>
    <FoldingCalendar day={dayKey(moment())} hasModules={() => false} onChoose={emptyFn} />
    <View style={[CommonStyles.readingColumn, styles.days]}>
      {Array.from({ length: DAYS }, (_, day) => (
        <View key={day} style={styles.day}>
          <ShimmerView width={40} style={styles.date} />
          <View style={[outlines.card, styles.module]}>
            <Bars widths={['80%', '50%', '60%']} style={CommonStyles.flex} />
          </View>
        </View>
      ))}
    </View>
  </WaitingView>
);

const styles = AppStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', pointerEvents: 'none' },
  days: { paddingHorizontal: 16 },
  day: { flexDirection: 'row', gap: 12, paddingTop: 16 },
  date: { height: 40, marginTop: 12 },
  module: { flex: 1, minHeight: 90, justifyContent: 'center', padding: 12 },
});
