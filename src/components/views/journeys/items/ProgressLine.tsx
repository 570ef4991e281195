import { ProgressBar } from '@/components/progress/ProgressBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

/** Along the lower edge of a card: how much of the item is done. */
export const ProgressLine = ({ percent, color }: { percent: number; color: string }) => (
  <ProgressBar percent={percent} color={color} style={styles.track} />
);

const styles = AppStyleSheet.create({
  track: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: 4,
    borderRadius: 0,
    borderBottomStartRadius: 3,
    borderBottomEndRadius: 3,
  },
});
