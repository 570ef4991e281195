import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

export type PathState = 'completed' | 'inProgress' | 'notStarted';

/** A tick for what is done, a dot for the rest: amber for what the learner has begun. */
export function PathMark({ state }: { state: PathState }) {
  if (state === 'completed')
    return (
      <View style={styles.tick}>
        <Glyph name={AppImages.correctSVG} size={18} color={Theme.SUCCESS} />
      </View>
    );
  return <View style={[styles.dot, state === 'inProgress' && styles.begun]} />;
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  tick: { borderRadius: 9, backgroundColor: Theme.WHITE },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Theme.GREY },
  begun: { backgroundColor: Theme.WARNING },
});
