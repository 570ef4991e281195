import { useSyncExternalStore } from 'react';

import { currentNotice, onNoticeChange } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CountDownTimer } from '@/components/timers/CountDownTimer';
import type { CountdownOptions } from '@/components/timers/useCountdown';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A bubble in the card's corner. It steps up for a notice: a mandatory question always begins with one. */
export function QuestionClock(options: CountdownOptions) {
  const notice = useSyncExternalStore(onNoticeChange, currentNotice);
  return <CountDownTimer {...options} containerStyle={[styles.clock, notice && styles.aboveNotice]} />;
}

const styles = AppStyleSheet.create({
  clock: {
    ...CommonStyles.shadowView,
    position: 'absolute',
    end: 20,
    bottom: 20,
    minWidth: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: CurrentTheme.Theme.WHITE,
    pointerEvents: 'none',
  },
  aboveNotice: { bottom: 116 },
});
