import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  showLoader: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

const TURN_MS = 3000;

/** Covers a video until it can play. */
export function VideoLoadingSpinner({ showLoader, containerStyle }: Props) {
  if (!showLoader) return null;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={texts().common.fetchingView.loadingText}
      style={[styles.cover, containerStyle]}
    >
      <AppView animate animation="rotate" duration={TURN_MS} easing="linear" iterationCount="infinite">
        <Picture source={AppImages.loaderIcons} resizeMode="contain" style={styles.wheel} />
      </AppView>
    </View>
  );
}

const styles = AppStyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CurrentTheme.Theme.BLACK,
  },
  wheel: { width: 40, height: 40 },
});
