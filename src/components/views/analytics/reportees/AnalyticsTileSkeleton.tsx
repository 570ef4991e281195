import { View } from 'react-native';

import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The place of the summary's tiles. */
export const AnalyticsTileSkeleton = () => (
  <View style={styles.strip}>
    <View style={styles.tile}>
      <View style={styles.lines}>
        {[200, 150, 100, 120].map((width) => (
          <ShimmerView key={width} width={width} />
        ))}
      </View>
      <ProgressIndicator progress={0} size={50} thickness={5} showProgressValue={false} animated={false} />
    </View>
  </View>
);

const styles = AppStyleSheet.create({
  strip: { paddingVertical: 12, paddingHorizontal: 16 },
  tile: {
    ...CommonStyles.shadowView,
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 253,
    minHeight: 142,
    gap: 12,
    padding: 12,
    borderRadius: 5,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  lines: { flex: 1, gap: 10 },
});
