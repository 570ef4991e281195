import { memo } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { DashedLine } from './DashedLine';
import { JourneyLayoutConstants as Layout } from './JourneyLayoutConstants';
import { PathMark, type PathState } from './PathMark';

interface Props {
  /** Of the row: the line is solid green once it is done, else dashed. */
  state?: PathState;
  /** How far down the row's mark has its middle. Without it there is none. */
  markAt?: number;
  /** How far down a stub runs from the line to the row. */
  stubAt?: number;
  /** The path ends halfway. */
  isLast?: boolean;
}

/**
 * The piece of a journey's path beside one row: the first thing in a view with `flexDirection: 'row'`. It is as
 * high as that view, so put the space between two rows inside, above the row's content, and the pieces meet.
 */
export const JourneyPathConnector = memo(function JourneyPathConnector({
  state = 'notStarted',
  markAt,
  stubAt,
  isLast = false,
}: Props) {
  return (
    <View style={styles.column}>
      <View style={styles.whole}>
        {state === 'completed' ? <View style={styles.solid} /> : <DashedLine style={styles.whole} />}
      </View>
      {/* Not a height of 50%, which on a phone would be half of the page's. */}
      {isLast && <View style={styles.whole} />}
      {stubAt !== undefined && <DashedLine horizontal style={[styles.stub, { top: stubAt }]} />}
      {markAt !== undefined && (
        <View style={[styles.mark, { top: markAt - MARK / 2 }]}>
          <PathMark state={state} />
        </View>
      )}
    </View>
  );
});

const MARK = 18;
const { LEFT_LINE_WIDTH: WIDTH } = Layout;

const styles = AppStyleSheet.create({
  column: { width: WIDTH, marginEnd: Layout.LEFT_LINE_MARGIN_END },
  whole: { flex: 1 },
  solid: { flex: 1, backgroundColor: CurrentTheme.Theme.SUCCESS },
  stub: { position: 'absolute', start: WIDTH, width: 60 },
  mark: {
    position: 'absolute',
    start: (WIDTH - MARK) / 2,
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
